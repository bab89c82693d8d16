using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Story;

/// <summary>Brings things from the shop or the warehouse into the park. There is room for all, and nothing to clear away.</summary>
internal sealed class Builder(TestGame game)
{
    /// <summary>In cells.</summary>
    private const int Near = 8;

    /// <summary>In seconds: the staff house takes two minutes, and nothing that the story asks for takes longer.</summary>
    private const int LongestWork = 125;

    /// <summary>Where he puts the first of its kind, the second and so on.</summary>
    private static readonly Dictionary<string, (int X, int Y)[]> Sites = new()
    {
        ["enclosure_steppe_small"] = [(28, 28)],
        ["enclosure_forest_small"] = [(28, 20)],
        ["animal_fennec"] = [(31, 32), (33, 30)],
        ["animal_rabbit"] = [(29, 42), (32, 44)],
        ["animal_squirrel"] = [(30, 22), (33, 25)],
        ["object_trough_grass"] = [(29, 45)],
        ["object_lair_grass"] = [(31, 44)],
        ["ground_gravel"] = [(33, 37), (29, 37), (49, 37)],
        ["deco_flower_daisy"] = [(41, 29), (41, 31), (41, 33)],
        ["building_store_drink_small"] = [(44, 28)],
        ["building_store_ice_small"] = [(48, 32)],
        ["building_treasure_chest"] = [(42, 32)],
        ["building_employees"] = [(28, 28)],
    };

    private readonly Dictionary<string, int> built = [];

    /// <summary>Where workers are busy for him.</summary>
    public GameEntity? Site { get; set; }

    public static bool Plans(string thing) => Sites.ContainsKey(thing);

    /// <summary>Drags it out of the window that the task has opened, which must offer it without a search.</summary>
    /// <param name="thing">Its template.</param>
    /// <param name="inARow">How many he places before he does anything else.</param>
    public void Build(string thing, long inARow = 1)
    {
        game.DragOut(game.Service<IProductManager>().GetTemplate($"product_{thing}").Translation);
        var first = game.Ghost;
        for (var placed = 0; placed < inARow; placed++)
        {
            var (x, y) = Sites.TryGetValue(thing, out var sites) ? sites[built.GetValueOrDefault(thing)] : FindRoom();
            game.Run(0.6);
            // Close to the ghost, its arrows would take the click.
            if (game.Ghost.Spatial.Cell.DistanceSqr(Cell.GetCell(x, y)) > Near * Near) game.Click(x, y);
            else if (game.Ghost.Spatial.Cell != Cell.GetCell(x, y)) game.CarryGhost(x, y);
            game.Click("ConfirmButton");
            built[thing] = built.GetValueOrDefault(thing) + 1;
        }
        if (first.GetModule<EntityConstructionModule>() is { UnderConstruction: true }) Site = first;
    }

    /// <summary>For something that is too large to know a place for it beforehand.</summary>
    private (int X, int Y) FindRoom()
    {
        var (site, size) = (new ParkSite(game.Ghost), game.Ghost.Spatial.OccupiedCells.Bounds);
        var land = game.Service<IExtensionManager>().GetAccessibleBounds();
        return (from x in Enumerable.Range(land.X, land.Width - size.Width)
                from y in Enumerable.Range(land.Y, land.Height - size.Height)
                where IsFree(x, y)
                select (x, y)).First();

        bool IsFree(int left, int front) => Enumerable.Range(left, size.Width).All(x => Enumerable.Range(front, size.Height)
            .All(y => site.IsUnlocked(x, y) && !site.IsWater(x, y) && site.OccupantsAt(x, y) == Occupants.None));
    }

    /// <summary>Waits for the workers, or opens what they have built.</summary>
    public void SeeToSite()
    {
        if (IsReady())
        {
            game.ClickPin(Site!);
            Site = null;
        }
        else game.Until(IsReady, "the workers have finished", LongestWork);

        bool IsReady() => TestGame.PinOf(Site!)?.Config?.PinBaseType == PinBaseType.GreenPin;
    }
}
