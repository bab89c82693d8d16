/*
 * Narrows the generic placement rules to unlocked cells that the path manager doesn't count as
 * outside, and reports a failure there in two ways at most. The cap on characters decides the
 * rest: it stops a new placement from starting and, when the player gives one up, chooses between
 * a plain cancel, a placement after all and an offer to open the shop.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>For characters, who stand on the paths of the park. One for whom it has no more room goes to their lounge.</summary>
public class NPCPlaceableModule(GameEntity entity, INPCManager characters) : GenericEntityPlacableModule(entity)
{
    public override bool RequiresCancelConfirmation => true;

    public override bool MayStartCreatePlacement() => !characters.CapReached;

    public override void ConfirmCancel(Action performPlacementAction, Action cancelAction)
    {
        // Below the cap nothing is asked, although RequiresCancelConfirmation is true in every
        // case.
        if (!characters.CapReached) cancelAction();
        else if (Lounge is { UnderConstruction: false })
        {
            Tell("npc_placement_capped_text", _ => cancelAction(), new NotificationButton(Loca.Get("alert_button_ok"), _ =>
            {
                // Emptied before the action runs, so that cells found invalid under the character
                // don't count against it.
                InvalidCells.Clear();
                performPlacementAction();
            }));
        }
        else
        {
            // Cancelled before the question appears, so neither answer brings the character back;
            // yes only opens the shop.
            cancelAction();
            Tell(
                "npc_placement_buy_lounge_text", null,
                new(Loca.Get("alert_button_yes"), _ => ServiceLocator.GetService<IShopManager>().OpenShop(new([ShopCategory.Feature]))),
                new(Loca.Get("alert_button_no"), null));
        }
    }

    protected override bool MayLieOn(Cell cell) => Site.IsUnlocked(cell.X, cell.Y) && !Park.PathManager.IsOutside(cell);

    /// <summary>
    /// Compares objects, since both reasons share one Reason text. ThingInTheWay, for instance,
    /// turns into OffPath.
    /// </summary>
    protected override NotPlacableReason ExplainInvalidCells() =>
        base.ExplainInvalidCells() is var reason && reason == NotPlacableReason.LandEnds ? reason : NotPlacableReason.OffPath;

    private static BuildingDataProvider? Lounge => Park.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
        .Select(static building => building.GetModule<BuildingDataProvider>())
        .FirstOrDefault(static building => building?.BuildingType == BuildingType.NPC);

    private void Tell(string text, NotificationDelegate? onClose, params NotificationButton[] buttons) =>
        ServiceLocator.GetService<IMessageBus>().Show(
            new ShowTextMessage(this, Loca.Get(text), Loca.Get("npc_placement_capped_title"), "", buttons, onClose));
}
