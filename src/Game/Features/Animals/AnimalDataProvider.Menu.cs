/*
 * Offers the buttons in an animal's menu and carries out their clicks. Collecting it is offered in
 * every park; beside it stands the call for a zookeeper in the hospital, and setting it free
 * elsewhere. An open need disables the buttons made by WhenCaredFor from the start. Breeding is
 * checked only on the click, by MayLeave, which then shows the reason.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals;

/// <content>What the player can do with it in its menu.</content>
public partial class AnimalDataProvider : IContextMenuProvider, IContextMenuButtonProvider
{
    /// <summary>It is being petted.</summary>
    public virtual bool AvoidContextMenuWhenHandled { get; set; }

    public virtual Type ContextMenu => typeof(AnimalContextMenu);

    /// <summary>Why an animal that needs something can't go anywhere.</summary>
    internal static string NeedsCareFirst => Loca.Get("animal_needs_care_first");

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>
    /// An iterator, so needs and staff are read while the list is being walked through. A need that
    /// opens later does not change a button already handed out.
    /// </summary>
    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        // Until this is unlocked there are no buttons at all, not even the one for the zookeeper.
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenusDeleteButton)) yield break;
        yield return WhenCaredFor(Icons.ICON_BACK_TO_INVENTORY, "collect_animal", OnRemoveAnimal);
        // The player's own park must have at least one team, and this animal must want a
        // zookeeper. Without park data the count is null, null > 0 is false, and the button is
        // shown disabled.
        var mayCall = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData?.EmployeeTeams.Count > 0
            && EmployeeType.Zookeeper.IsWantedBy(this);
        yield return BaseParkManager.InRehab
            ? Button(Icons.ASSIGN_ZOOKEEPER, "assign_zookeeper", OnCallZookeeperRehab, mayCall)
            : WhenCaredFor(Icons.FREE_ANIMAL, "tt_free_animal", OnFreeAnimal);
    }

    public void OnRemoveAnimal(ContextMenuButton button)
    {
        // The same removal as in MoveToWarehouse, but nobody here needs the stack.
        if (MayLeave()) CommitEntityRemoval(duplicateRemoval: false);
    }

    public void OnFreeAnimal(ContextMenuButton button)
    {
        // MayLeave goes first, so a breeding animal gets its message even if it has no product.
        // Without a product there is nothing to hand to the popup, and the click ends here.
        if (!MayLeave() || Product is not { } product) return;
        Bus.Show(new ShowPopupMessage(
            this, typeof(SellAnimalFromContextMenuNotification), null, new SellAnimalFromContextMenuNotificationData(this, product)));
    }

    public void OnCallZookeeperRehab(ContextMenuButton button) => RehabZookeepers.Call(Owner, keeper => keeper.SendTo(this));

    /// <summary>The buttons of an animal keep the order of its modules.</summary>
    internal static ContextMenuButtonConfig Button(string icon, string toolTipKey, ContextMenuButtonClicked click, bool enabled = true) =>
        new()
        {
            Icon = icon, ToolTip = Loca.Get(toolTipKey), ClickDelegate = click, Enabled = enabled,
            Priority = (float)ContextMenuButtonPriority.Lowest,
        };

    private ContextMenuButtonConfig WhenCaredFor(string icon, string toolTipKey, ContextMenuButtonClicked click)
    {
        // With an open need the button stays visible but disabled, and its tooltip gives the
        // reason in place of the label.
        var button = Button(icon, toolTipKey, click, !HasOpenNeed);
        if (HasOpenNeed) button.ToolTip = NeedsCareFirst;
        return button;
    }

    /// <summary>If not, the player is told why.</summary>
    private bool MayLeave()
    {
        // A baby or an animal that rests after breeding passes, although ValidateAnimalRemoval
        // names a reason for both.
        if (ValidateAnimalRemoval() != AnimalRemovalReason.Breeding) return true;
        Bus.Show(new ShowTextMessage(
            this, Loca.Get("popup_remove_animal_failed_breeding_text"), Loca.Get("popup_remove_animal_failed_breeding_title"),
            Icons.ATTENTION));
        return false;
    }
}
