#pragma once

#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/assets/Bundle.h"
#include "engine/scene/Scheduler.h"
#include "game/app/core/Single.h"

// The game's assets. A bundle is loaded as a whole, together with those it needs, and is addressed by its
// key path: "multi/config", "single/prefab/bow".
class ABManagerDepend : public Single<ABManagerDepend>, public engine::AssetSource
{
public:
    template <class T> using Handed = std::shared_ptr<const T>;
    using Resources = std::map<std::string, Handed<engine::Asset>>;

    // The folder that the packer filled.
    static inline std::string PathURL = "assets/";

    // Reads which bundles there are and what each of them needs, and loads the texts. Throws where there are
    // none: then there is no game.
    void Init();
    // Sounds and pictures: without one of them the player lacks that one thing.
    static bool IsDispensable(const std::string& keyPath);
    // All others that are still to be loaded.
    std::vector<std::string> Indispensable() const;
    // Throws, with its name, at the first that isn't whole.
    void Check(std::span<const std::string> keyPaths) const;

    bool Has(const std::string& path, bool isMulAssetbundle) const;
    // The key paths that begin like that.
    std::vector<std::string> Below(std::string_view start) const;
    // The bundle and all that it needs, which come first.
    std::vector<std::string> Needs(const std::string& keyPath) const;
    // Loads "multi/" or "single/" + path and returns that key path; a loaded bundle stays as it is.
    std::string LoadAssetBundle(const std::string& path, bool isMulAssetbundle);
    // Loads the bundle, or takes one more reference of a loaded one.
    void LoadAssetBundleWithKeyPath(const std::string& keyPath);
    // Gives one reference back; true when that unloaded the bundle.
    bool RealeaseByKeyPath(const std::string& keyPath);
    // A locked bundle, and all that it needs, stays without any reference; until it is released by force.
    void SetLock(const std::string& keyPath, bool isLock);
    bool ForceRealeaseByKeyPath(const std::string& keyPath);
    // Loads one bundle in each tick, on the component that runs it.
    engine::Routine AsyncLoadAssetBundleWithKeyPath(std::string keyPath);
    int AssetBundleNum() const { return int(mABDictionary.size()); }

    // Nothing when the bundle isn't loaded or has no such asset of that type.
    template <class T>
    Handed<T> GetResource(const std::string& keyPath, const std::string& ResourceName) const
    {
        return std::dynamic_pointer_cast<const T>(Find(keyPath, ResourceName));
    }
    template <class T>
    Handed<T> GetResource(const std::string& AssetBundleName, const std::string& ResourceName,
                          bool isMul) const
    {
        return GetResource<T>(KeyPath(AssetBundleName, isMul), ResourceName);
    }
    // All assets by name; nothing when the bundle isn't loaded.
    const Resources* GetAllResources(const std::string& AssetBundleName, bool isMul) const;
    std::vector<Handed<engine::Sprite>> GetSprites(const std::string& keyPath) const;

    // --- for the engine's components, which know no bundles
    Handed<engine::Sprite> sprite(const std::string& name) override;
    Handed<engine::SoundClip> sound(const std::string& name) override;
    Handed<engine::TextAsset> file(const std::string& bundle, const std::string& name) override;
    std::string text(const std::string& key) override;

private:
    struct AssetbBundleDependPacket
    {
        Resources mResourcesList;
        int refCount = 1;
        bool isLock = false;
    };

    static std::string KeyPath(const std::string& name, bool isMul);
    // False for a bundle that isn't loaded.
    bool AddReference(const std::string& keyPath);
    void Read(const std::string& keyPath);
    bool Release(const std::string& keyPath);
    Handed<engine::Asset> Find(const std::string& keyPath, const std::string& name) const;
    template <class T> Handed<T> FindAnywhere(const std::string& name) const;

    std::map<std::string, AssetbBundleDependPacket> mABDictionary;
    // Each is reported once, however often it is asked for.
    std::set<std::string> unreadable;
    // By key path: all bundles that it needs, directly or not.
    std::map<std::string, std::vector<std::string>> manifest;
};
