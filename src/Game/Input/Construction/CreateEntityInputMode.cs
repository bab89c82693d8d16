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
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Economy;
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
    /// <summary>How many times its own size the next one may be away.</summary>
    private const int Reach = 10;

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
        control.Series.LeaveWindow();
        if (rotation - Entity.Spatial.Rotation is { } turn and not 0 && ShowRotateButton) Turn(turn);
        if (checkFreeCellOnStart) MoveTo(FindFreeCell());
    }

    public override IBasePrice? Price => control.Price;

    public override IShopItem? ShopItem => control.ShopItem;

    public override string Title => control.Product.Translation;

    public override bool ShowRotateButton => Entity.GetModule<EntityPlacementModule>() is { Rotatable: true };

    protected override bool ValidateStart() => PlacableModule.MayStartCreatePlacement() && PlacableModule.MayStartPlacement();

    protected override void CommitInternal()
    {
        var fits = PlacableModule.GetInvalidCells(out _, forceRefresh: false).Count == 0;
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
    /// the nearest place where it does.
    /// </summary>
    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (ComesFromWindow && !down) MoveToWhereItBelongs();
        base.SetDown(down, cell, entity);
    }

    private void MoveToWhereItBelongs()
    {
        var dropped = Entity.Spatial.Cell;
        if (Fits()) return;

        IEnumerable<Cell> places = PlacableModule is ContainedEntityPlacableModule contained ? contained.CellsAtHome() : [FindFreeCell()];
        if (!places.Any(TryAt)) MoveTo(dropped);
        Renew();

        bool Fits() => PlacableModule.GetInvalidCells(out _, forceRefresh: false).Count == 0;

        bool TryAt(Cell cell)
        {
            MoveTo(cell);
            return Fits();
        }
    }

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

        var ahead = FindCellAhead();
        var next = control.CreateConstructionInputMode(
            ahead ?? Entity.Spatial.Cell, checkFreeCellOnStart: ahead is null, shouldZoom: false, drag: false,
            rotation: Entity.Spatial.Rotation, validatePrice: !control.hasBought);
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

    /// <summary>A row goes on in a straight line as long as there is room.</summary>
    private Cell? FindCellAhead()
    {
        var (at, bounds) = (Entity.Spatial.Cell, OccupiedCells.Bounds);
        if (control.Series.Record(at) is not var (x, y)) return null;

        var ahead = at.Translated(x * bounds.Width, y * bounds.Height);
        if (IsFree(ahead)) return ahead;

        control.Series.ForgetLine();
        return null;
    }

    /// <summary>
    /// Beside another of its kind, the free side with the most of them around; else the nearest free place. If it can, it begins where it
    /// is of use.
    /// </summary>
    private Cell FindFreeCell()
    {
        var (at, width, height) = (Entity.Spatial.Cell, OccupiedCells.Bounds.Width, OccupiedCells.Bounds.Height);
        var kind = EntityManager.GetGameEntityType(Entity);
        Cell[] sides = [at.Translated(0, -height), at.Translated(0, height), at.Translated(width, 0), at.Translated(-width, 0)];
        if (NotPlacableReason.GetLockedReason(control.Product, control.UserProduct) is not null) return sides[0];

        var (stencil, needsPath) = (new Stencil(Entity, PlacableModule), Entity.HasModule<PathNetworkConnectionModule>());
        Cell? free = null;
        foreach (var place in (HoldsKind(at) ? sides.OrderByDescending(CountKindAround) : Enumerable.Empty<Cell>()).Concat(Around()))
        {
            if (!stencil.MayFit(Landing(place), besidePath: needsPath && free is not null)) continue;

            MoveTo(place);
            if (PlacableModule.GetInvalidCells(out _, forceRefresh: false).Count > 0) continue;
            if (IsOfUse()) return place;
            free ??= place;
        }
        return free ?? sides[0];

        bool HoldsKind(Cell cell) => EntityManager.GetEntitiesAt(cell)
            .Any(other => other != Entity && Equals(EntityManager.GetGameEntityType(other), kind));

        int CountKindAround(Cell side) => new CellSet(side.X, side.Y, 1, 1).GetBorderingCells().Count(HoldsKind);

        IEnumerable<Cell> Around() =>
            from x in Enumerable.Range(-Reach * width / StepSize, 2 * Reach * width / StepSize + 1)
            from y in Enumerable.Range(-Reach * height / StepSize, 2 * Reach * height / StepSize + 1)
            orderby x * x + y * y
            select at.Translated(x * StepSize, y * StepSize);
    }

    /// <summary>Visitors can get to it if they have to, and a decoration doesn't stand between a path and a fence.</summary>
    private bool IsOfUse()
    {
        if (Entity.GetModule<PathNetworkConnectionModule>() is { } path) return path.IsReached;
        if (!Entity.HasModule<DecorationDataProvider>()) return true;

        var around = OccupiedCells.GetBorderingCells().SelectMany(EntityManager.GetEntitiesAt).ToList();
        return !around.Exists(static other => other.HasModule<GroundDataProvider>())
            || !around.Exists(static other => other.HasModule<EnclosureDataProvider>());
    }
}
