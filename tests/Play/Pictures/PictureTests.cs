/*
 * Checks what the atlas loader answers when it is asked for an icon: a sprite of something in the
 * game, a picture from a pack named in a manifest, or null when there is none. Answers come
 * through a callback that fills a local variable, so a test lets the game run until it is filled.
 * Files to be served and expected messages are set up before the start, manifests are loaded after
 * it. Further tests cover the edges of a picture, its reuse after a restart and the choice of
 * small pictures when memory is low.
 */
using Halvorn.Core.Resources;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Tests.Play.Pictures;

public sealed class PictureTests : PlayTest
{
    [Fact]
    public void There_are_pictures_of_all_that_can_be_bought()
    {
        // These two names have no picture. They are announced before the start and must be the
        // only ones answered with null at the end.
        game.Expect("icon_friends");
        game.Expect("icon_nothing");
        game.Start();
        string[] names =
        [
            "icon_animal_lion", "icon_animal_fennec_golden", "icon_animal_giraffe", "icon_employee_gardener", "icon_deco_tree_oak",
            "icon_building_store_ice_small", "icon_building_ticket_office", "icon_enclosure_grass_small", "icon_enclosure_steppe_small",
            "icon_building_store_drink_small", "icon_deco_flower_sunflower", "icon_ground_gravel",
            "icon_ground_brick", "icon_ground_planks", "icon_terrain_water", "icon_terrain_flowers", "icon_friends", "icon_nothing",
        ];
        var pictures = new Dictionary<string, Sprite?>();
        // Each name may be answered once only, since Add throws on a second answer.
        foreach (var name in names) game.Service<AtlasLoader>().GetSpriteAsync(name, sprite => pictures.Add(name, sprite));
        game.Until(() => pictures.Count == names.Length, "all are answered", 1000);

        var canvas = game.Host.World.Create("Pictures").Add(new CanvasRoot { Order = 2000 });
        var grid = canvas.Object.Create("Grid").Add(new Grid { Cell = new(180), Gap = 8, Columns = 6 });
        foreach (var picture in pictures.Values) grid.Object.Create("Picture").Add(new Image { Sprite = picture });
        game.Picture("pictures");
        var missing = pictures.Where(static picture => picture.Value is null).Select(static picture => picture.Key);
        Assert.Equal(["icon_friends", "icon_nothing"], missing);
    }

    [Theory]
    [InlineData("icon_animal_bear_polar")]
    [InlineData("icon_animal_panda_red")]
    [InlineData("icon_animal_koi")]
    public void An_animal_is_seen_whole(string name)
    {
        game.Start();
        Sprite? picture = null;
        game.Service<AtlasLoader>().GetSpriteAsync(name, sprite => picture = sprite);
        game.Until(() => picture is not null, "there is a picture", 1000);

        using var pixels = SKBitmap.Decode(picture!.Write());
        // Used as the last column and the last row alike, so the picture has to be square.
        var last = pixels.Width - 1;
        // Walks along all four edges at once. In a picture 100 pixels wide, place 7 stands for (7,
        // 0), (7, 99), (0, 7) and (99, 7).
        Assert.All(Enumerable.Range(0, pixels.Width), place =>
        {
            (int X, int Y)[] rim = [(place, 0), (place, last), (0, place), (last, place)];
            // An alpha of up to 8 out of 255 passes as empty. Anything stronger means that the
            // animal touches the edge and is cut off.
            Assert.All(rim, at => Assert.InRange(pixels.GetPixel(at.X, at.Y).Alpha, 0, 8));
        });
    }

    [Fact]
    public void A_photograph_is_kept_for_the_next_start()
    {
        game.Start();
        // The first request has the photograph made, however long that takes; only the one after
        // the restart is measured.
        Ask();
        game.Restart();
        // Characters greet the player meanwhile, each time others.
        game.Run(5);
        Assert.InRange(Ask(), 0, 10);

        // Returns how many frames pass until the picture is there. Up to 10 is accepted for one
        // that was kept.
        long Ask()
        {
            // The cast gives null a type, without which var could not take it from the tuple.
            var (clock, picture) = (game.Host.World.Clock, (Sprite?)null);
            var before = clock.Frame;
            game.Service<AtlasLoader>().GetSpriteAsync("icon_animal_lion", sprite => picture = sprite);
            game.Until(() => picture is not null, "there is a picture", 1000);
            return clock.Frame - before;
        }
    }

    [Fact]
    public void A_pack_of_pictures_that_fails_keeps_nobody_waiting_however_often_it_is_asked_for()
    {
        game.Start();
        // The manifest names a pack for which the test provides no pictures, so loading it fails.
        game.Service<IManifestLoader>().LoadManifest("""
            <manifest>
              <resources><resource name="faces" loader="resources" type="sprite_atlas" url="faces" assetbundle="true"/></resources>
              <sprite_atlases><sprite_atlas name="faces" resourcepack="faces"/></sprite_atlases>
              <icons><icon icon_name="icon_wink" atlas_name="faces"/></icons>
            </manifest>
            """);
        // The second round asks when the failure is already known. A loader that answered only
        // those waiting at the time of the failure would leave it hanging.
        for (var round = 0; round < 2; round++)
        {
            var answers = new List<bool>();
            game.Service<AtlasLoader>().GetSpriteAsync("icon_wink", sprite => answers.Add(sprite is null));
            game.Until(() => answers.Count > 0, "it is answered");
            // One answer, and it is null; a second answer in the same round would make the list
            // longer.
            Assert.Equal([true], answers);
        }
    }

    [Fact]
    public void A_picture_that_its_pack_does_not_have_keeps_nobody_waiting()
    {
        game.Expect("icon_frown");
        // The width of 3 is how the test recognises this picture at the end.
        using var smile = new SKBitmap(3, 2);
        // The path has to fit the url in the manifest below, with one file for each icon.
        // icon_frown is listed there too but has no file.
        game.Serve("packs/faces/icon_smile.png", smile.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        game.Start();
        game.Service<IManifestLoader>().LoadManifest("""
            <manifest>
              <resources><resource name="faces" loader="cdn" type="sprite_atlas" url="{0}/faces" assetbundle="true"/></resources>
              <icons><icon icon_name="icon_smile" atlas_name="faces"/><icon icon_name="icon_frown" atlas_name="faces"/></icons>
            </manifest>
            """);
        // The nullable width keeps "answered without a picture" apart from "not answered yet",
        // where the key is missing.
        var seen = new Dictionary<string, float?>();
        foreach (var name in (string[])["icon_smile", "icon_frown"])
            game.Service<AtlasLoader>().GetSpriteAsync(name, sprite => seen.Add(name, sprite?.Size.X));
        game.Until(() => seen.Count == 2, "both are answered");
        Assert.Equal((3, null), (seen["icon_smile"], seen["icon_frown"]));
    }

    [Fact]
    public void The_pictures_of_an_atlas_come_together()
    {
        using var picture = new SKBitmap(3, 2);
        foreach (var name in (string[])["icon_sunny", "icon_rainy"])
            game.Serve($"packs/weather/{name}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        game.Start();
        game.Service<IManifestLoader>().LoadManifest("""
            <manifest>
              <resources><resource name="weather" loader="cdn" type="sprite_atlas" url="{0}/weather" assetbundle="true"/></resources>
              <sprite_atlases><sprite_atlas name="weather" resourcepack="weather"/></sprite_atlases>
              <icons><icon icon_name="icon_sunny" atlas_name="weather"/><icon icon_name="icon_rainy" atlas_name="weather"/></icons>
            </manifest>
            """);
        Sprite? sun = null;
        // Only the sunny icon is asked for; the rainy one has to come along because it belongs to
        // the same atlas.
        game.Service<AtlasLoader>().GetSpriteAsync("icon_sunny", sprite => sun = sprite);
        game.Until(() => sun is not null, "the first has come");
        // Leaves the rest of the atlas a moment to arrive after the first picture.
        game.Run(0.5);
        // GetIcon answers at once and without a callback, so it finds the picture only if that is
        // loaded already.
        Assert.NotNull(IconUtils.GetIcon("icon_rainy"));
    }

    [Fact]
    public void With_little_memory_the_small_pictures_take_the_place_of_the_large_ones_from_the_next_start_on()
    {
        game.Start();
        game.Host.World.System<Preferences>().Set(WWWResourceLoader.LowMemoryPreference, $"{true}");
        // The preference is set, but the running game still takes the large picture; the small one
        // is used only after the restart.
        Assert.Equal(8, WidthOfPoster());
        game.Restart();
        Assert.Equal(2, WidthOfPoster());

        // Puts a poster of the same name into both lists, 8 wide in the normal one and 2 wide in
        // the one for low memory. The width that comes back tells which list the loader uses.
        float? WidthOfPoster()
        {
            // Fetched on each call, so that after the restart the posters go into the lists of the
            // loader then in use.
            var loader = game.Service<AtlasLoader>();
            foreach (var (atlases, width) in new[] { (loader.Atlases, 8), (loader.LowMemAtlases, 2) })
                atlases.Add(new Dictionary<string, Sprite> { ["poster"] = new("poster", SKImage.Create(new SKImageInfo(width, 1))) });
            return loader.GetSprite("poster")?.Size.X;
        }
    }
}
