using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Popups;
using SkiaSharp;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>
/// Runs while the player places a new thing. When he confirms, it is bought if need be and built, and the next one waits beside it; when
/// the series is over, the window comes back that it began in.
/// </summary>
public class CreateEntityInputMode : RotateAndPlaceInputMode
{
    /// <summary>In cells. The window shows no more to a side.</summary>
    private const int Reach = 60;

    private readonly EntityConstructionControl control;
    private readonly bool validatePrice;

    /// <summary>See <see cref="EntityConstructionControl.CreateConstructionInputMode"/>, which makes it.</summary>
    public CreateEntityInputMode(
        EntityConstructionControl control, Cell cell, int stepSize, bool checkFreeCellOnStart, bool shouldZoom, bool shouldRevert,
        float? rotation, bool drag, bool validatePrice)
        : base(control.CreateEntity(), drag, discardFirstInvalidMsg: true, stepSize, shouldZoom, shouldRevert)
    {
        (this.control, this.validatePrice) = (control, validatePrice);
        (PlacableModule.Product, PlacableModule.UserProduct) = (control.Product, control.UserProduct);
        MoveTo(drag ? AnchorUnder(cell) : cell);
        control.OnInputModeCreated();
        if (rotation - Entity.Spatial.Rotation is { } turn and not 0 && ShowRotateButton) Turn(turn);
        if (checkFreeCellOnStart) MoveToFreeCell();
    }

    public override IBasePrice? Price => control.Price;

    public override IShopItem? ShopItem => control.ShopItem;

    public override string Title => control.Product.Translation;

    public override bool ShowRotateButton => Entity.GetModule<EntityPlacementModule>() is { Rotatable: true };

    private bool Fits => PlacableModule.GetInvalidCells(out _, forceRefresh: false).Count == 0;

    /// <summary>The window goes only now: what has waited for that finds the player's hands full.</summary>
    public override void Start()
    {
        control.Series.LeaveWindow();
        base.Start();
    }

    protected override bool ValidateStart() => PlacableModule.MayStartCreatePlacement() && PlacableModule.MayStartPlacement();

    protected override void CommitInternal()
    {
        var fits = Fits;
        PlacableModule.Product = null;
        var (item, state) = (control.ShopItem, control.ShopItem?.GetLockedState());
        if (!fits)
        {
            PlacableModule.PlacementCanceled();
            Discard();
        }
        else if (item is not null && state == ShopItemLockedReason.Unlocked) Buy(item);
        else if (control.InStock) Construct();
        else
        {
            CancelInternal();
            if (item?.Price is { } price && state == ShopItemLockedReason.InsufficientBalance) ExplainLack(price);
        }
    }

    protected override void CancelInternal()
    {
        if (Aborted || Entity.Disposed || !PlacableModule.RequiresCancelConfirmation) Discard();
        else
        {
            PlacableModule.ConfirmCancel(() =>
            {
                CommitInternal();
                RemoveGhost();
            }, Discard);
        }
    }

    /// <summary>
    /// Beside the shop the player sees little of his park, and maybe only the woods around it. What he lets go where it doesn't belong goes to
    /// the nearest place where it does, and what has just missed a path goes to that.
    /// </summary>
    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (ComesFromWindow && !down) MoveToWhereItBelongs();
        base.SetDown(down, cell, entity);
    }

    private void MoveToWhereItBelongs()
    {
        var dropped = Entity.Spatial.Cell;
        if (Fits)
        {
            if (FindPathBeside(dropped) is not { } near) return;
            MoveTo(near);
        }
        else if (PlacableModule is not ContainedEntityPlacableModule contained) MoveTo(FindRoom() ?? dropped);
        else if (contained.FindNearestHome() is { } home && (contained.GetValidContainer() ?? home) == home)
        {
            // On its fence, a place beside that is meant.
            if (contained.GetValidContainer() is null) MoveTo(AnchorUnder(home.Spatial.CenterCell));
            if (!Fits) MoveTo(FindFreeCell() ?? dropped);
        }
        Renew();
    }

    /// <summary>If what visitors have to reach lies so near a path that no piece of one fits in between.</summary>
    private Cell? FindPathBeside(Cell at) => Entity.GetModule<PathNetworkConnectionModule>() is not { IsReached: false } ? null
        : FindCellsAround(at, inView: false, BaseParkManager.CurrentParkType.NavRectSize())
            .FirstOrDefault(new Stencil(Entity, PlacableModule).FitsBesidePath);

    private void Buy(IShopItem item)
    {
        var amount = StringUtils.FormatNumber(item.Price!.Amount);
        var question = Loca.Get("placement_premium_item_warning", "item", control.Product.Translation, "amount", amount);
        ServiceLocator.GetService<IShopManager>().BuyItem(item, 1, null, bought =>
        {
            // While the player was asked, the park may have gone.
            if (Entity.Disposed) control.Series.End(reopen: false);
            else if (!bought) CancelInternal();
            else
            {
                Bus.Publish(new ShowScrollingMessageMessage(
                    this, $"-{amount}", SKColors.Red, Entity.Spatial.CenterCell, icon: item.Price.GetIcon()));
                control.CommitBought();
                Construct();
            }
        }, validatePrice, question);
    }

    private void ExplainLack(IBasePrice price)
    {
        var lack = price is IPrice { Currency: not Currency.Default } ? PaymentFailure.BalancePremium : PaymentFailure.Balance;
        Bus.Show(ServiceLocator.GetService<IBalanceProvider>().ShowInsufficientAlert(price, 1, lack));
    }

    private void Construct()
    {
        PlacableModule.PlacementCommit();
        Entity.CurrentState = GameEntityState.Default;
        control.Construct(Entity);
        if (!control.ContinuePlacing || !control.MayStartInputMode())
        {
            EndSeries();
            return;
        }

        control.Series.Record(Entity.Spatial.Cell);
        var next = control.CreateConstructionInputMode(
            Entity.Spatial.Cell, checkFreeCellOnStart: true, shouldZoom: false, rotation: Entity.Spatial.Rotation,
            validatePrice: !control.hasBought);
        // Its price appears anew: who clicks twice buys one. Paths are laid piece by piece, and cheap.
        if (next.Price is not null && !Entity.HasModule<GroundDataProvider>()) Buttons?.PriceDisplay.Price = null;
        InputManager.StartInputMode(next);
        Bus.Publish(new FocusMessage(next.Entity.Spatial.Cell, this));
    }

    private void Discard()
    {
        RemoveGhost();
        PlacableModule.Product = null;
        EndSeries();
    }

    private void RemoveGhost()
    {
        if (!Entity.Disposed) EntityManager.RemoveEntity(Entity);
    }

    private void EndSeries()
    {
        control.Series.End(reopen: !Aborted);
        if (ZoomEnabled) RevertZoom();
    }

    /// <summary>With none in view, what goes on from another piece waits below that, in red.</summary>
    private void MoveToFreeCell()
    {
        var last = Entity.Spatial.Cell;
        if (FindRoom() is { } free)
        {
            MoveTo(free);
            return;
        }

        MoveTo(last.Translated(0, -OccupiedCells.Bounds.Height));
        // A tile could take the place of another path there, or a fence become a ladder, which nobody has asked for.
        if (Fits) MoveTo(last);
    }

    /// <summary>With none in view, the view goes where there is room, unless it goes on from another piece.</summary>
    private Cell? FindRoom()
    {
        var at = Entity.Spatial.Cell;
        if (FindFreeCell() is { } seen) return seen;
        if (OfKindAt(at).Any(piece => piece.Spatial.Cell == at)) return null;
        if (FindFreeCell(inView: false) is { } far) return far;
        if (LacksOnlyRoom(at)) Bus.Publish(new ShowScrollingMessageMessage(this, Loca.Get("placement_no_room"), SKColors.White, at));
        return null;
    }

    /// <summary>Clearing some or buying land would help. In the Animal Hospital, the meadow takes all land.</summary>
    private bool LacksOnlyRoom(Cell at)
    {
        // For these, only the enclosure or the row was looked at.
        if (PlacableModule is ContainedEntityPlacableModule || GoesOnFence(at) || BaseParkManager.InRehab) return false;
        PlacableModule.GetInvalidCells(out var reasons, forceRefresh: false);
        return reasons.All(static reason => reason.Reason == NotPlacableReason.PlaceOccupied.Reason);
    }

    /// <summary>
    /// A row goes on in a straight line. Else the next one goes to the side of the last where most of its kind are around; what is longer than
    /// wide goes on at its end. With all sides taken, only a path or a fence has to wait for the player. What doesn't go on from another one, like
    /// all other things, takes the nearest place that he sees. What visitors have to reach takes a place at a path before any other; without one,
    /// it leaves room to lay one.
    /// </summary>
    private Cell? FindFreeCell(bool inView = true)
    {
        var (at, width, height) = (Entity.Spatial.Cell, OccupiedCells.Bounds.Width, OccupiedCells.Bounds.Height);
        var stencil = new Stencil(Entity, PlacableModule);
        var goesOnFence = GoesOnFence(at);
        if (control.Series.Way is var (x, y))
        {
            var ahead = at.Translated(x * width, y * height);
            if ((x == 0 || y == 0) && (!goesOnFence || IsAtEnd(ahead)) && stencil.Fits(ahead)) return ahead;
            control.Series.ForgetLine();
        }
        if (goesOnFence) return FindEndOfFence(at, stencil);

        Cell[] sides = [at.Translated(0, -height), at.Translated(0, height), at.Translated(width, 0), at.Translated(-width, 0)];
        Cell[] beside = HoldsKind(at) ? [.. sides.OrderByDescending(IsAtEnd).ThenByDescending(CountKindAround)] : [];
        var places = beside is not [] && Entity.HasModule<GroundDataProvider>() ? beside : beside.Concat(FindCellsAround(at, inView));
        if (Entity.HasModule<PathNetworkConnectionModule>())
        {
            if (places.FirstOrDefault(stencil.FitsBesidePath) is { } reached) return reached;
            // In line with the paths, which is a few cells away at most, a piece of one fits right beside it.
            if (beside is [] && places.FirstOrDefault(stencil.Fits) is { } nearest)
                return FindCellsAround(nearest, inView, reach: 8).FirstOrDefault(cell => IsInLineWithPaths(cell) && stencil.Fits(cell)) ?? nearest;
        }
        return places.FirstOrDefault(stencil.Fits);

        static bool IsInLineWithPaths(Cell cell) =>
            BaseParkManager.CurrentParkType.NavRectSize() is var size && cell.X % size == 0 && cell.Y % size == 0;

        bool IsAtEnd(Cell side) => width != height && width > height == (side.Y == at.Y);

        int CountKindAround(Cell side) => new CellSet(side.X, side.Y, 1, 1).GetBorderingCells().Count(HoldsKind);

        bool HoldsKind(Cell cell) => OfKindAt(cell).Any();
    }

    /// <summary>The nearer free end of its row. Alongside it would become a ladder.</summary>
    private Cell? FindEndOfFence(Cell at, Stencil stencil)
    {
        var bounds = OccupiedCells.Bounds;
        Cell[] ends = bounds.Width > bounds.Height
            ? [EndOfRow(bounds.Width, 0), EndOfRow(-bounds.Width, 0)] : [EndOfRow(0, -bounds.Height), EndOfRow(0, bounds.Height)];
        return ends.Where(stencil.Fits).MinBy(end => end.DistanceSqr(at));

        Cell EndOfRow(int x, int y)
        {
            var end = at.Translated(x, y);
            while (GoesOnFence(end) && IsInView(end.ToWorldPos())) end = end.Translated(x, y);
            return end;
        }
    }

    /// <summary>A fence is being placed, and another one of the kind stands there, turned alike.</summary>
    private bool GoesOnFence(Cell cell) =>
        Entity.GetModule<DecorationDataProvider>() is { Template.SubType: DecorationSubType.Border } fence
        && EntityManager.GetEntitiesAt(cell).Any(other => other != Entity && other.Spatial.OccupiedCells.Bounds.Width == OccupiedCells.Bounds.Width
            && other.GetModule<DecorationDataProvider>()?.Template == fence.Template);

    private IEnumerable<GameEntity> OfKindAt(Cell cell)
    {
        var kind = EntityManager.GetGameEntityType(Entity);
        return EntityManager.GetEntitiesAt(cell).Where(other => other != Entity && Equals(EntityManager.GetGameEntityType(other), kind));
    }

    /// <summary>Ring by ring, maybe only as far as the player sees. What belongs into an enclosure stays there anyway.</summary>
    private IEnumerable<Cell> FindCellsAround(Cell at, bool inView, int reach = Reach)
    {
        var middle = Entity.Spatial.Middle() - Entity.Spatial.Cell.ToWorldPos();
        return from distance in Enumerable.Range(0, reach / StepSize)
               from x in Enumerable.Range(-distance, 2 * distance + 1)
               let y = distance - Math.Abs(x)
               from cell in (Cell[])[at.Translated(x * StepSize, -y * StepSize), at.Translated(x * StepSize, y * StepSize)]
               where !inView || PlacableModule is ContainedEntityPlacableModule || IsInView(cell.ToWorldPos() + middle)
               select cell;
    }
}
