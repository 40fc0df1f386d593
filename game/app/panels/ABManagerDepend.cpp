/*
 * Loads asset bundles with all that they need, counts their users and finds assets in them. The
 * manifest maps each key path to the bundles it needs, and mABDictionary holds those in memory
 * with their counts and locks. Init has to come first, since loading and releasing both look up
 * the manifest. Users hold assets through shared pointers. The engine's components ask by bare
 * name, which searches whatever is loaded at that moment.
 */
#include "game/app/panels/ABManagerDepend.h"

#include <nlohmann/json.hpp>

#include "game/app/panels/LocalizationManager.h"

// Texts and sprites that are needed before anything else, so this one is always loaded.
static const std::string resources = "resources";

void ABManagerDepend::Init()
{
    AssetSource::use(*this);
    mABDictionary.clear();
    unreadable.clear();
    // The manifest is a bundle itself; its first asset is a JSON text with the list of needs for
    // each key path.
    const Bundle bundle = Bundle::read(PathURL + "BundleManifest");
    const auto& list = dynamic_cast<const TextAsset&>(*bundle.assets.at(0));
    manifest = nlohmann::json::parse(list.text).get<decltype(manifest)>();
    // A span over the single string. The manifest has to be filled by now, because the load below
    // looks up its needs.
    Check({&resources, 1});
    LoadAssetBundleWithKeyPath(resources);
}

std::string ABManagerDepend::KeyPath(const std::string& name, bool isMul)
{
    // "scene/main" becomes "single/scene/main", or "multi/scene/main" with isMul.
    return (isMul ? "multi/" : "single/") + name;
}

bool ABManagerDepend::IsDispensable(const std::string& keyPath)
{
    static constexpr std::string_view starts[] = {"single/sound/", "single/bg_sound/", "single/backdrop/",
                                                  "single/emoji/", "single/host/",     "multi/normalaltas"};
    return std::ranges::any_of(starts, [&](std::string_view start) { return keyPath.starts_with(start); });
}

std::vector<std::string> ABManagerDepend::Indispensable() const
{
    std::vector<std::string> names;
    // Leaves out what is already loaded, such as the resources that Init reads.
    for (const auto& [keyPath, needs] : manifest)
        if (!IsDispensable(keyPath) && !mABDictionary.contains(keyPath))
            names.push_back(keyPath);
    return names;
}

void ABManagerDepend::Check(std::span<const std::string> keyPaths) const
{
    for (const std::string& keyPath : keyPaths)
        Bundle::check(PathURL + keyPath);
}

bool ABManagerDepend::Has(const std::string& path, bool isMulAssetbundle) const
{
    // Asks the manifest, not the memory: true also for a bundle that was never loaded.
    return manifest.count(KeyPath(path, isMulAssetbundle)) > 0;
}

std::vector<std::string> ABManagerDepend::Below(std::string_view start) const
{
    std::vector<std::string> names;
    for (const auto& [keyPath, needs] : manifest)
        if (keyPath.starts_with(start))
            names.push_back(keyPath);
    return names;
}

std::vector<std::string> ABManagerDepend::Needs(const std::string& keyPath) const
{
    const auto row = manifest.find(keyPath);
    std::vector<std::string> all = row == manifest.end() ? std::vector<std::string>() : row->second;
    // The bundle itself comes last, so what it needs is read before it. A path without a row needs
    // only itself. The lists are not followed further, so each row has to name everything.
    all.push_back(keyPath);
    return all;
}

std::string ABManagerDepend::LoadAssetBundle(const std::string& path, bool isMulAssetbundle)
{
    const std::string keyPath = KeyPath(path, isMulAssetbundle);
    // Adds no reference when the bundle is already there, unlike LoadAssetBundleWithKeyPath, which
    // counts each call.
    if (!mABDictionary.count(keyPath))
        LoadAssetBundleWithKeyPath(keyPath);
    return keyPath;
}

void ABManagerDepend::LoadAssetBundleWithKeyPath(const std::string& keyPath)
{
    // A bundle already loaded gains one reference and its needs gain none. If A needs B, loading A
    // twice counts twice for A but once for B. RealeaseByKeyPath mirrors this by letting go of B
    // only when A leaves.
    if (AddReference(keyPath))
        return;
    for (const std::string& needed : Needs(keyPath))
        if (!AddReference(needed))
            Read(needed);
}

// Spreads the reads out by giving way before each one. The path is taken by value, as the caller's
// string may be gone when the routine resumes.
Routine ABManagerDepend::AsyncLoadAssetBundleWithKeyPath(std::string keyPath)
{
    if (AddReference(keyPath))
        co_return;
    const std::vector<std::string> needs = Needs(keyPath);
    for (const std::string& needed : needs) {
        co_await seconds(0);
        // Checked after the wait, since another load may have read the bundle meanwhile.
        if (!AddReference(needed))
            Read(needed);
    }
}

bool ABManagerDepend::AddReference(const std::string& keyPath)
{
    const auto loaded = mABDictionary.find(keyPath);
    if (loaded == mABDictionary.end())
        return false;
    ++loaded->second.refCount;
    return true;
}

void ABManagerDepend::Read(const std::string& keyPath)
{
    try {
        AssetbBundleDependPacket packet;
        // Nobody asks for textures: sprites hold theirs.
        for (const auto& asset : Bundle::read(PathURL + keyPath).assets)
            if (!dynamic_cast<const Texture*>(asset.get()))
                packet.mResourcesList.emplace(asset->name, asset);
        // Entered only when everything was read, so a failure leaves no half-filled bundle behind.
        mABDictionary.emplace(keyPath, std::move(packet));
    } catch (const std::exception& failure) {
        // insert reports whether the path is new, so each one is logged once. The bundle stays
        // unloaded, and a later load tries again.
        if (unreadable.insert(keyPath).second)
            log::error("Load " + keyPath + "(AssetBundle) Failed: " + failure.what());
    }
}

bool ABManagerDepend::RealeaseByKeyPath(const std::string& keyPath)
{
    // While the bundle stays, through other users or a lock, its needs keep their references.
    if (!Release(keyPath))
        return false;
    // The list ends with the bundle itself, which is already gone, so that last Release finds
    // nothing.
    for (const std::string& needed : Needs(keyPath))
        Release(needed);
    return true;
}

void ABManagerDepend::SetLock(const std::string& keyPath, bool isLock)
{
    if (!mABDictionary.contains(keyPath))
        return;
    // Covers the needs as well, or a locked bundle could lose what it uses. The lock is a flag and
    // not a count, so the latest call decides.
    for (const std::string& needed : Needs(keyPath))
        if (const auto loaded = mABDictionary.find(needed); loaded != mABDictionary.end())
            loaded->second.isLock = isLock;
}

// Lifts the lock but still gives back only one reference, so a bundle with other users stays.
bool ABManagerDepend::ForceRealeaseByKeyPath(const std::string& keyPath)
{
    SetLock(keyPath, false);
    return RealeaseByKeyPath(keyPath);
}

bool ABManagerDepend::Release(const std::string& keyPath)
{
    const auto loaded = mABDictionary.find(keyPath);
    // The count falls even while the bundle is locked; the lock only prevents the erasing. From 2
    // it falls to 1 and the bundle stays; from 1 it falls to 0 and the bundle goes, unless locked.
    if (loaded == mABDictionary.end() || --loaded->second.refCount > 0 || loaded->second.isLock)
        return false;
    // Assets that somebody still holds live on through their shared pointers.
    mABDictionary.erase(loaded);
    return true;
}

ABManagerDepend::Handed<Asset> ABManagerDepend::Find(const std::string& keyPath,
                                                     const std::string& name) const
{
    const auto loaded = mABDictionary.find(keyPath);
    if (loaded == mABDictionary.end())
        return nullptr;
    const auto asset = loaded->second.mResourcesList.find(name);
    return asset == loaded->second.mResourcesList.end() ? nullptr : asset->second;
}

const ABManagerDepend::Resources* ABManagerDepend::GetAllResources(const std::string& AssetBundleName,
                                                                   bool isMul) const
{
    const auto loaded = mABDictionary.find(KeyPath(AssetBundleName, isMul));
    // Points into the dictionary, so it must not be kept beyond the bundle's release.
    return loaded == mABDictionary.end() ? nullptr : &loaded->second.mResourcesList;
}

std::vector<ABManagerDepend::Handed<Sprite>> ABManagerDepend::GetSprites(const std::string& keyPath) const
{
    std::vector<Handed<Sprite>> sprites;
    if (const auto loaded = mABDictionary.find(keyPath); loaded != mABDictionary.end())
        for (const auto& [name, asset] : loaded->second.mResourcesList)
            if (auto sprite = std::dynamic_pointer_cast<const Sprite>(asset))
                sprites.push_back(std::move(sprite));
    return sprites;
}

// --- for the engine's components

template <class T> ABManagerDepend::Handed<T> ABManagerDepend::FindAnywhere(const std::string& name) const
{
    for (const auto& [keyPath, packet] : mABDictionary)
        if (const auto asset = packet.mResourcesList.find(name); asset != packet.mResourcesList.end())
            if (auto match = std::dynamic_pointer_cast<const T>(asset->second))
                return match;
    return nullptr;
}

ABManagerDepend::Handed<Sprite> ABManagerDepend::sprite(const std::string& name)
{
    // Sprites are stored with "sp" after their name: "coin" is looked up as "coinsp".
    return FindAnywhere<Sprite>(name + "sp");
}

ABManagerDepend::Handed<SoundClip> ABManagerDepend::sound(const std::string& name)
{
    return FindAnywhere<SoundClip>(name);
}

ABManagerDepend::Handed<TextAsset> ABManagerDepend::file(const std::string& bundle, const std::string& name)
{
    // Loads the bundle on first use; later calls add no reference.
    if (!mABDictionary.count(bundle))
        LoadAssetBundleWithKeyPath(bundle);
    return GetResource<TextAsset>(bundle, name);
}

std::string ABManagerDepend::text(const std::string& key)
{
    return localText(key);
}
