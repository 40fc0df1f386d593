/*
 * Loads and releases bundles through ABManagerDepend and checks when they really go. Each test
 * gets three small bundles, of which panel and other both need shared, so shared has to stay until
 * the last of the two is released. Every load counts as one user, and a release answers true when
 * it has removed the bundle it was asked for.
 */
#include "game/app/panels/ABManagerDepend.h"

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "tests/Common.h"
#include "tests/game/TestBundles.h"

class ABManagerDependTest : public testing::Test
{
protected:
    ABManagerDependTest()
    {
        ABManagerDepend::PathURL = files.folder;
        bundles.Init();
    }
    ~ABManagerDependTest() override { AssetSource::use(assetsBefore); }

    bool IsLoaded(const std::string& keyPath) const
    {
        return bundles.GetResource<Template>(keyPath, "thing") != nullptr;
    }

    // Members are initialised before the constructor's body runs, so this notes the source in use
    // before Init, and the destructor can bring it back.
    AssetSource& assetsBefore = AssetSource::get();
    const TestBundles files{{{"multi/panel", {"thing", "<Object/>", {"multi/shared"}}},
                             {"multi/other", {"thing", "<Object/>", {"multi/shared"}}},
                             {"multi/shared", {"thing", "<Object/>"}}}};
    ABManagerDepend& bundles = ABManagerDepend::Instance();
};

TEST_F(ABManagerDependTest, KeepsWhatAnotherBundleNeeds)
{
    // With true the short name gets "multi/" in front, and the answer is the key path that the
    // release asks for.
    EXPECT_EQ(bundles.LoadAssetBundle("panel", true), "multi/panel");
    bundles.LoadAssetBundle("other", true);
    EXPECT_TRUE(IsLoaded("multi/shared"));

    EXPECT_TRUE(bundles.RealeaseByKeyPath("multi/panel"));
    EXPECT_FALSE(IsLoaded("multi/panel"));
    EXPECT_TRUE(IsLoaded("multi/shared"));

    EXPECT_TRUE(bundles.RealeaseByKeyPath("multi/other"));
    EXPECT_FALSE(IsLoaded("multi/shared"));
    EXPECT_FALSE(bundles.RealeaseByKeyPath("multi/other"));
}

TEST_F(ABManagerDependTest, CountsItsUsers)
{
    bundles.LoadAssetBundleWithKeyPath("multi/panel");
    bundles.LoadAssetBundleWithKeyPath("multi/panel");
    // Two loads make two users: the first release leaves one and answers false, the second leaves
    // none and removes the bundle.
    EXPECT_FALSE(bundles.RealeaseByKeyPath("multi/panel"));
    EXPECT_TRUE(IsLoaded("multi/panel"));
    EXPECT_TRUE(IsLoaded("multi/shared"));
    EXPECT_TRUE(bundles.RealeaseByKeyPath("multi/panel"));
}

TEST_F(ABManagerDependTest, AnswersNothingForWhatIsNotThere)
{
    const std::string panel = bundles.LoadAssetBundle("panel", true);
    EXPECT_FALSE(bundles.GetResource<Template>(panel, "other"));
    // The right name with the wrong type gives nothing, just as a wrong name does.
    EXPECT_FALSE(bundles.GetResource<Sprite>(panel, "thing"));
    EXPECT_FALSE(bundles.GetAllResources("nowhere", true));
    bundles.RealeaseByKeyPath(panel);

    expectErrors(1);
    EXPECT_EQ(bundles.LoadAssetBundle("nowhere", true), "multi/nowhere");
}

TEST_F(ABManagerDependTest, LoadsTickByTickAndKeepsWhatIsLocked)
{
    Object& host = Object::create("Host");
    // The manager is shared by the tests, so only the difference to this number counts.
    const int before = bundles.AssetBundleNum();
    host.add<Behaviour>().run(bundles.AsyncLoadAssetBundleWithKeyPath("multi/panel"));
    // The panel and the shared bundle it needs arrive one in each tick; the third tick shows that
    // nothing more follows.
    for (const int loaded : {1, 2, 2}) {
        step();
        EXPECT_EQ(bundles.AssetBundleNum() - before, loaded);
    }
    host.destroy();
    step();

    bundles.SetLock("multi/panel", true);
    EXPECT_FALSE(bundles.RealeaseByKeyPath("multi/panel"));
    EXPECT_TRUE(IsLoaded("multi/panel"));
    // Force goes past the lock and takes the shared bundle along, which brings the number back to
    // what it was.
    EXPECT_TRUE(bundles.ForceRealeaseByKeyPath("multi/panel"));
    EXPECT_EQ(bundles.AssetBundleNum(), before);
}
