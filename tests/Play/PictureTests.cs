/*
 * Asks the atlas loader for a list of icons, waits until all have been answered, shows them in a
 * grid for a picture and checks which of them came back empty.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Rendering.Pictures;

namespace Halvorn.Tests.Play;

public sealed class PictureTests : PlayTest
{
    [Fact]
    public void There_are_pictures_of_all_that_can_be_bought()
    {
        game.Start();
        string[] names =
        [
            "icon_animal_lion", "icon_animal_fennec_golden", "icon_animal_giraffe", "icon_employee_gardener", "icon_deco_tree_oak",
            "icon_building_store_ice_small", "icon_enclosure_grass_small", "icon_ground_gravel",
            "icon_ground_brick", "icon_ground_planks", "icon_terrain_water", "icon_terrain_flowers", "icon_friends", "icon_nothing",
        ];
        var pictures = new Dictionary<string, Sprite?>();
        // Add throws if a name is answered twice, so the count reaches the length of the list only
        // with one answer for each.
        foreach (var name in names) game.Service<AtlasLoader>().GetSpriteAsync(name, sprite => pictures.Add(name, sprite));
        game.Until(() => pictures.Count == names.Length, "all are answered", 1000);

        var canvas = game.Host.World.Create("Pictures").Add(new CanvasRoot { Order = 2000 });
        var grid = canvas.Object.Create("Grid").Add(new Grid { Cell = new(180), Gap = 8, Columns = 6 });
        foreach (var picture in pictures.Values) grid.Object.Create("Picture").Add(new Image { Sprite = picture });
        game.Picture("pictures");
        var missing = pictures.Where(static picture => picture.Value is null).Select(static picture => picture.Key);
        // A name without a picture is answered with null and not left open; otherwise the wait
        // above would fail.
        Assert.Equal(["icon_friends", "icon_nothing"], missing);
    }
}
