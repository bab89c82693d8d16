/*
 * Checks how prefabs and pictures reach the game from a server, and how objects made from prefabs
 * are pooled. The tests serve small files of their own, load them through the game's services and
 * look at what arrives. The pack test repeats its loading after a restart and after the content
 * has changed. The pool and picture tests concentrate on misuse and failure: double returns,
 * destroyed objects, broken files and callbacks that throw.
 */
using System.Text;
using Halvorn.Core.Resources;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using SkiaSharp;

namespace Halvorn.Tests.Play.Resources;

public sealed class ResourceTests : PlayTest
{
    [Fact]
    public void Packs_are_downloaded_when_they_are_new_and_give_what_is_wanted_of_them()
    {
        // The kite is requested from the pack but never served, so its name is announced
        // beforehand.
        game.Expect("kite");
        ServeToy("red ball");
        game.Start();
        Assert.Equal(("red ball", false), Load());

        game.Restart();
        Assert.Equal(("red ball", false), Load());
        game.Quit();
        game.StopServer();
        // The pack keeps its address and changes its content, so an answer of "red ball" would
        // come from an outdated copy.
        ServeToy("blue ball");
        game.Start();
        Assert.Equal(("blue ball", false), Load());

        void ServeToy(string name)
        {
            // The inner object carries the name that Load reads back, which tells one version of
            // the pack from the other.
            game.Serve("packs/toys/ball.xml", Encoding.UTF8.GetBytes($"""<Object name="ball"><Object name="{name}"/></Object>"""));
            // This file is no prefab, and nobody asks for it. It must neither disturb the loading
            // nor turn up in the repository.
            game.Serve("packs/toys/unwanted.xml", "<Nonsense/>"u8);
        }

        (string, bool) Load()
        {
            var prefabs = game.Service<PrefabRepository>();
            // The wishes are made known before the manifest is loaded, since they decide what is
            // taken out of the pack.
            prefabs.RequestPrefab("ball", "toys");
            prefabs.RequestPrefab("kite", "toys");
            game.Service<IManifestLoader>().LoadManifest("""
                <manifest><resources><resource name="toys" loader="cdn" type="prefab" url="{0}/toys" assetbundle="true"/></resources></manifest>
                """);
            var resources = game.Service<IResourceManager>();
            resources.LoadResource("toys");
            game.Until(() => resources.GetResourceDefinition("toys")!.State == ResourceState.LoadedUnloaded, "the toys are there");
            var ball = game.Service<IGameObjectPool>().GetPrefabInstance("ball")!;
            // The flag is true if either name got into the repository, so false is expected each
            // time.
            return (ball.Children[0].Name, prefabs.Contains("unwanted") || prefabs.Contains("kite"));
        }
    }

    [Fact]
    public void Objects_are_used_again()
    {
        game.Start();
        game.Service<PrefabRepository>().Add("ball", Engine.Layout.Template.Parse("ball", "<Object/>"), "toys");
        var pool = game.Service<IGameObjectPool>();
        var (first, second) = (pool.GetPrefabInstance("ball")!, pool.GetPrefabInstance("ball")!);
        pool.ReturnPrefabInstanceToPool(first);
        // The second return must not count. If it did, the pool would hold the first object twice
        // and hand it to two owners below.
        pool.ReturnPrefabInstanceToPool(first);
        pool.ReturnPrefabInstanceToPool(second);
        // An object destroyed while it lies in the pool must not be handed out again. After the
        // first has been taken, the next request therefore has to yield a different object.
        second.Destroy();
        Assert.False(first.Active);
        Assert.Same(first, pool.GetPrefabInstance("ball"));
        Assert.True(first.Active);
        Assert.NotSame(first, pool.GetPrefabInstance("ball"));
        Assert.Null(pool.GetPrefabInstance("kite"));

        pool.DestroyPrefabPool("ball");
        // With its pool gone, a returned object has nowhere to wait and is destroyed.
        pool.ReturnPrefabInstanceToPool(first);
        Assert.False(first.Exists());
    }

    [Fact]
    public void Pictures_come_one_after_the_other_and_one_bad_one_stops_none()
    {
        game.NeedNotAgree("an error made on purpose ends the run");
        // The width of 3 is what the success callback reports, as in "flag.png: 3".
        using var picture = new SKBitmap(3, 2);
        game.Serve("assets/images/flag.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        game.Serve("assets/images/page.png", "<html/>"u8);
        game.Start();
        var seen = new List<string>();
        // Two failures come before the good picture, and each request also throws when it is
        // finished, yet the order of the answers must hold.
        foreach (var name in (string[])["nowhere.png", "page.png", "flag.png", "flag.png"]) game.Service<ImageLoader>().Load(Ask(name));
        game.Until(() => seen.Count == 4, "all have been answered");
        Assert.Equal(["nowhere.png: HTTP 404 Not Found", "page.png: It is no picture.", "flag.png: 3", "flag.png: 3"], seen);

        game.Service<ImageLoader>().Load(Ask("flag.png"));
        // The flag has been loaded before, so it is answered within the call: no frame runs before
        // the fifth entry is counted.
        Assert.Equal(5, seen.Count);

        // One that fails with the picture in its hand asks for another.
        game.Serve("assets/images/other.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        // The success callback throws, which leads to the error callback, and that one makes a new
        // request from within. "finished" must be noted before the new request is answered, which
        // brings the count from 5 to 7.
        game.Service<ImageLoader>().Load(new("other.png")
        {
            OnSuccess = static _ => throw new InvalidOperationException("too small"),
            OnError = _ => game.Service<ImageLoader>().Load(Ask("page.png")),
            OnFinished = () => seen.Add("finished"),
        });
        game.Until(() => seen.Count == 7, "the other one has been answered");
        // Gives a surplus answer time to show itself before the list is compared.
        game.Run(1);
        Assert.Equal(["finished", "page.png: It is no picture."], seen[5..]);
        game.Errors.RemoveAll(static error => error.Contains("on purpose"));

        ImageLoader.Request Ask(string name) => new(name)
        {
            OnSuccess = sprite => seen.Add($"{name}: {sprite.Size.X}"),
            OnError = error => seen.Add($"{name}: {error}"),
            OnFinished = static () => throw new InvalidOperationException("on purpose"),
        };
    }
}
