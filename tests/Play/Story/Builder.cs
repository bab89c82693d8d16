using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Extensions;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using Halvorn.Tests.Server;

namespace Halvorn.Tests.Play.Story;

/// <summary>
/// Brings things from the shop or the warehouse into the park. On the first day he knows where. Later he looks for room beside a path, lays
/// more path, or buys more land.
/// </summary>
internal sealed class Builder(TestGame game)
{
    /// <summary>What his ponds are painted with.</summary>
    public const string Pond = "terrain_water";

    /// <summary>In cells.</summary>
    private const int Near = 8;

    /// <summary>In turns of the view.</summary>
    private const int FullCircle = 13;

    /// <summary>In seconds. What takes longer he has finished at once, for a diamond an hour.</summary>
    private const int LongestWork = 125;

    /// <summary>In diamonds. With fewer, he comes back another time.</summary>
    private const int Treasure = 24;

    /// <summary>Where he likes them best.</summary>
    private static readonly Dictionary<string, (int X, int Y)[]> Sites = new()
    {
        ["enclosure_steppe_small"] = [(28, 28)],
        ["enclosure_forest_small"] = [(28, 20)],
        ["animal_fennec"] = [(31, 32), (33, 30)],
        ["animal_rabbit"] = [(29, 42), (32, 44)],
        ["animal_squirrel"] = [(30, 22), (33, 25)],
        ["object_trough_grass"] = [(29, 45)],
        ["object_lair_grass"] = [(31, 44)],
        ["ground_gravel"] = [(32, 36), (28, 36), (48, 36)],
        ["deco_flower_daisy"] = [(41, 29), (41, 31), (41, 33)],
        ["building_store_drink_small"] = [(44, 28)],
        ["building_store_ice_small"] = [(48, 32)],
        ["building_treasure_chest"] = [(42, 32)],
    };

    private readonly Surveyor surveyor = new(game);

    /// <summary>He has learnt it.</summary>
    private bool CanDrain => game.Service<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.TerrainEditor);

    /// <summary>Where workers are busy for him. What he has begun in another park waits until he is there again.</summary>
    public GameEntity? Site
    {
        get => field is not null && game.Service<IInstanceManager>().Own.EntityManager.GetEntities().Contains(field) ? field : null;
        set;
    }

    /// <summary>Nothing more can be done about it today: money is short, or the workers take too long.</summary>
    public bool MustWait { get; set; }

    /// <summary>There is something that he couldn't pay today, or that will cost more once the workers are done.</summary>
    public bool MustSave { get; set; }

    /// <summary>Drags it out of the window that the task has opened, which must offer it without a search.</summary>
    /// <param name="thing">Its template.</param>
    /// <param name="inARow">How many he places before he does anything else.</param>
    /// <param name="within">The enclosure that needs it, if it isn't the same to him.</param>
    public void Build(string thing, long inARow = 1, GameEntity? within = null)
    {
        if (MustWait = !CanPay(thing)) return;
        game.DragOut(ProductOf(thing).Translation);
        game.Run(0.6);
        // An animal without a home: he is offered one, though there may be room in another park.
        if (TestGame.FrontPopup is { IsOpen: true }) game.Answer(game.CanClick("Yes") ? "Yes" : "Build one here");
        Place(inARow, within);
    }

    /// <summary>He has diamonds to spare for a few hours that he doesn't want to wait.</summary>
    public bool IsRich => game.Diamonds > Treasure;

    /// <summary>Waits for the workers or pays them more, or opens what they have built.</summary>
    public void SeeToSite()
    {
        var left = Site!.GetModule<EntityConstructionModule>() is { UnderConstruction: true } site ? site.RemainingSeconds
            : Site.GetModule<UpgradeModule>()?.RemainingSeconds ?? 0;
        if (IsReady())
        {
            game.ClickPin(Site);
            Site = null;
        }
        else if (left > LongestWork && IsRich)
        {
            game.ClickPin(Site);
            game.Run(1);
            if (game.CanClick("PremiumPriceConfig")) game.Click("PremiumPriceConfig");
            game.Answer("Yes");
        }
        else if (left > LongestWork || !game.Player.WaitUntil(IsReady, LongestWork)) (Site, MustWait, MustSave) = (null, true, true);

        bool IsReady() => TestGame.PinOf(Site)?.Config?.PinBaseType == PinBaseType.GreenPin;
    }

    public void Upgrade(GameEntity thing)
    {
        if (MustWait = thing.GetModule<UpgradeModule>()!.GetNextPossibleUpgrade()?.GetPrice() is { } price && !CanPay(price.Amount)) return;
        LookBehind(thing);
        game.Click(thing);
        game.Click("icon_level_aufstieg");
        game.Answer("Yes");
        Site = thing;
    }

    /// <summary>The cheapest piece that there is. All of it may be his already.</summary>
    public void BuyLand()
    {
        var land = game.Host.World.FindAll<ExtensionPoint>().Select(static sign => sign.Extension).MinBy(static land => land.Price!.Amount);
        if (MustWait = land is null || land.Level > game.Service<IUserLevelProvider>().Level!.Level || !CanPay(land.Price!.Amount)) return;
        var sign = $"{land!.extension_id}";
        WalkAround(game.Sign(sign).Transform.Position.FromWorldToCell(), until: () => game.CanClickSign(sign));
        game.ClickSign(sign);
        game.Answer("Yes");
    }

    /// <summary>If he can't, he saves for it.</summary>
    public bool CanPay(long price) => price <= game.Coins || !(MustSave = true);

    private void Place(long inARow, GameEntity? within)
    {
        var first = game.Ghost;
        for (var placed = 0; placed < inARow; placed++)
        {
            game.Run(0.6);
            // Of some things he may have only so many: after the last one he is back in the shop. Or he has won a trophy with it.
            if (placed > 0 && (game.Service<IInputManager>().IsDefaultInputMode() || TestGame.FrontPopup is { IsOpen: true })) break;
            var thing = game.Ghost.GetModule<ParkObjectDataProvider>()!.TemplateName;
            MustWait = !CanPay(thing);
            var room = MustWait ? null
                : surveyor.FindRoom(game.Ghost, within?.Spatial.OccupiedCells ?? FindSites(thing));
            if (room is not { OnPath: true })
            {
                var (lots, shore, grove) = MustWait ? ([], null, [])
                    : (surveyor.FindLots(game.Ghost), surveyor.FindShore(game.Ghost, Pond), surveyor.FindGrove(game.Ghost));
                PutBack();
                // Land is the dearest way.
                if (!MustWait && !LayPath(lots, longest: grove is [] ? int.MaxValue : grove.Count)
                    && !Drain(shore is null ? [] : [shore]) && !Store(grove)) BuyLand();
                return;
            }
            MoveGhost(room.Cell);
            if (!game.Player.WaitUntil(() => game.CanClick("ConfirmButton"), seconds: 2))
            {
                // A new level, a trophy or an event comes first. Or it has come to stand askew, and he tries again another day.
                MustWait = TestGame.FrontPopup is not { IsOpen: true };
                return;
            }
            game.Click("ConfirmButton");
        }
        if (first.GetModule<EntityConstructionModule>() is { UnderConstruction: true }) Site = first;
    }

    /// <summary>With other luck than usual, he sets his enclosures where nobody has thought of.</summary>
    private IEnumerable<Cell> FindSites(string thing) =>
        Luck.Seed != 1 && game.Ghost.HasModule<EnclosureDataProvider>() ? surveyor.FindWhim(game.Ghost)
            : Sites.GetValueOrDefault(thing, []).Select(static site => Cell.GetCell(site.X, site.Y));

    private void PutBack()
    {
        game.Click("CancelButton");
        // The shop is back.
        game.Run(1);
        if (game.CanClick("Close")) game.Click("Close");
        game.Run(1);
    }

    /// <param name="lots">Where it shall lead to.</param>
    /// <param name="longest">With how many squares it would still be less work than something else.</param>
    /// <returns>Whether it leads to one of them now.</returns>
    private bool LayPath(IReadOnlyList<Rectangle2D> lots, int longest)
    {
        if (lots is []) return false;
        TakePath();
        var way = surveyor.FindWay(game.Ghost, lots, CanDrain ? Pond : null);
        PutBack();
        if (way is [] || way.Count > longest) return false;
        Store([.. way.SelectMany(surveyor.ThingsOn).Distinct()]);
        Drain([.. way.Select(Surveyor.SquareAt).Where(square => surveyor.WaterOn(square, Pond) > 0)]);
        TakePath();
        foreach (var square in way)
        {
            MoveGhost(square);
            if (!game.Player.WaitUntil(() => game.CanClick("ConfirmButton"), seconds: 2))
            {
                surveyor.Spoilt.Add(square);
                break;
            }
            game.Click("ConfirmButton");
            game.Run(0.6);
        }
        PutBack();
        return true;
    }

    /// <summary>Puts them back into the warehouse, or out of the way as long as he hasn't learnt that.</summary>
    /// <returns>Whether there were any.</returns>
    private bool Store(IReadOnlyList<GameEntity> things)
    {
        var canStore = game.Service<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenusDeleteButton);
        foreach (var thing in things)
        {
            // It may have gone while he was busy with another.
            if (thing.Disposed) continue;
            LookBehind(thing);
            if (canStore)
            {
                game.Click(thing);
                game.Click("icon_back_to_inventory");
            }
            else
            {
                MoveGhost(surveyor.FindRoom(game.PickUp(thing), [])!.Cell);
                game.Click("ConfirmButton");
            }
            game.Run(1);
        }
        return things is not [];
    }

    private void LookBehind(GameEntity thing) => WalkAround(thing.Spatial.CenterCell, until: () => game.CanClick(thing));

    /// <summary>Until he sees what something else stands in front of.</summary>
    private void WalkAround(Cell cell, Func<bool> until)
    {
        if (until()) return;
        game.LookAt(cell.X, cell.Y);
        for (var turns = 0; turns < FullCircle && !until(); turns++)
        {
            game.Player.Drag(new(500, 360), new(700, 360), button: PointerButton.Right);
            game.Run(0.5);
        }
    }

    /// <returns>Whether there was anything to drain.</returns>
    private bool Drain(IReadOnlyList<Rectangle2D> shores)
    {
        if (shores is [] || !CanDrain) return false;
        game.OpenWarehouse();
        game.Click("TerrainButton");
        game.Run(1);
        game.Click(game.CanClick("Grass") ? "Grass" : "Snow");
        foreach (var shore in shores)
            for (var y = shore.Y; y < shore.Y + shore.Height; y += Surveyor.Brush) game.Sweep((shore.X, y), (shore.X + shore.Width - 1, y));
        game.Click("ConfirmButton");
        game.Answer("Yes");
        game.Run(1);
        return true;
    }

    private void TakePath()
    {
        game.OpenShop("Buildings", "Paths");
        game.DragOut(ProductOf("ground_gravel").Translation);
        game.Run(0.6);
    }

    private void MoveGhost(Cell goal)
    {
        // Close to the ghost, its arrows would take the click.
        var far = game.Ghost.Spatial.Cell.DistanceSqr(goal) > Near * Near;
        if (far) game.Click(goal.X, goal.Y, ParkHeights.Of(game.Ghost));
        // The view may have moved under his click, and a step beside the path nobody gets to it.
        if (game.Ghost.Spatial.Cell != goal && (!far || game.Ghost.HasModule<PathNetworkConnectionModule>())) game.CarryGhost(goal.X, goal.Y);
    }

    private bool CanPay(string thing) => game.Held(thing) > 0 || game.Shop.GetItem(ProductOf(thing).Id)?.Price is { } price && CanPay(price.Amount);

    private IProductTemplate ProductOf(string thing) => game.Service<IProductManager>().GetTemplate($"product_{thing}");
}
