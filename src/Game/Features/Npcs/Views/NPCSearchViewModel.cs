/*
 * Shows one guest in a row of the search list and turns the player's input into changes to him.
 * The list assigns DataProvider, which refreshes the row or, if null, hides it. Operations don't
 * redraw his new state themselves: they act on the provider or run a command, and
 * NPCChangedMessage brings the refresh. A message about another guest renews just the button that
 * depends on room in the park, and the timer renews the gift.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using System.Collections;

namespace Halvorn.Fennic.Features.Npcs.Views;

/// <summary>The row of one guest, in which the player names him, takes his gift, sends him about and finds him.</summary>
public class NPCSearchViewModel : ViewModelBehavior
{
    /// <summary>So long a guest has to stay before he can be sent on.</summary>
    private const double DropdownLockSeconds = 1;

    private INPCManager guests = null!;
    /// <summary>
    /// Parallel to the dropdown's options: the chosen index is looked up here, so both must be set
    /// together.
    /// </summary>
    private List<ParkType> regions = [];

    public Image ImageActive = null!;
    public Text Name = null!, SubName = null!, RewardTimeTxt = null!;
    public IconButton FindButton = null!, RewardButton = null!, InParkButton = null!, InLoungeButton = null!;

    /// <summary>One of the two is there: the name, or the field to write another one in.</summary>
    public SceneObject NameRow = null!, NameEditor = null!;
    public TextField NameInput = null!;
    public IconButton SaveNameButton = null!;
    public Dropdown ParkTypeSelection = null!;

    public NPCDataProvider? DataProvider
    {
        get;
        set
        {
            // Refreshes even for the same guest, which also closes a name editor left open.
            field = value;
            Refresh();
        }
    }

    /// <summary>The player's parks in which there can be guests.</summary>
    public static List<ParkType> Regions() => ServiceLocator.GetService<INPCManager>().GetFirstProductTemplate() is { } product
        ? [.. ParkTypeOption.Owned().Intersect(product.ParkTypes)] : [];

    [Operation]
    public void EditName()
    {
        (NameRow.ActiveSelf, NameEditor.ActiveSelf) = (false, true);
        NameInput.Set(DataProvider!.ShownName);
        // Brings the save button in line with the text just put in.
        NameChanged();
        World.System<CanvasStage>().Focus.On = NameInput.Object;
    }

    [Operation]
    public void NameChanged() => SaveNameButton.Interactable = !string.IsNullOrWhiteSpace(NameInput.Value);

    /// <summary>His own name isn't stored, so that it follows the player's language.</summary>
    [Operation]
    public void SaveName()
    {
        var name = NameInput.Value.Trim();
        // A blank or unchanged name is dropped and the editor just closes. Typing the name that
        // his product has in the current language passes null, which takes a given name away
        // again.
        if (DataProvider is { } guest && name != "" && name != guest.ShownName) guest.Rename(name == guest.Product?.Translation ? null : name);
        CloseEditor();
    }

    [Operation]
    public void CollectReward()
    {
        // Checked again on the click, as the button's state is as old as the last tick.
        if (DataProvider is { HasGift: true } guest) new GrantNPCRewardCommand(guest, collectedInGame: false).Execute();
    }

    [Operation]
    public void ToggleInPark() => DataProvider?.ToggleLounge();

    [Operation]
    public void OnSelectParkType()
    {
        // Nothing is chosen if the guest's park isn't among the regions, since Refresh then sets
        // the index to -1.
        if (DataProvider is not { } guest || ParkTypeSelection.Chosen < 0) return;
        var chosen = regions[ParkTypeSelection.Chosen];
        // Choosing the park he is already in sends nothing.
        if (chosen != guest.ParkType) guest.SwitchPark(Services.GetService<IAllParksManager>().GetTemplateIdByParkType(chosen));
        // Started after the switch, because a Refresh set off by it would make the dropdown usable
        // again.
        StartRoutine(LockDropdown());
    }

    [Operation]
    public void FindInPark()
    {
        if (DataProvider is not { } guest) return;
        Bus.Publish(new Navigate(this, typeof(NPCWindow), NavigateAction.Close));
        // With an entity he is in the park on show, and the camera can go to him. Otherwise the
        // player is asked about switching parks, and the guest's park is read when the answer
        // comes.
        if (guest.Owner is { } entity) Bus.Publish(new FocusMessage(entity.Spatial.Cell, this));
        else
            Bus.Show(new ShowTextMessageYesNo(
                this, Loca.Get("switch_to_npc_region_content"), Loca.Get("switch_to_npc_region_title"), "",
                _ => Bus.Publish(SwitchToOwnParkMessage.WithNews(this, guest.Data.ParkTemplateId))));
    }

    public void Refresh()
    {
        Object.ActiveSelf = DataProvider is not null;
        if (DataProvider is not { } guest) return;
        var inPark = !guest.Data.InLounge;
        ImageActive.ShowIcon(guest.Product?.Skin);
        (Name.Content, SubName.Content) = (guest.ShownName, guest.SubName);
        FindButton.Interactable = inPark;
        (InParkButton.Object.ActiveSelf, InLoungeButton.Object.ActiveSelf) = (!inPark, inPark);
        ShowRoom();
        // The order matters: the options are made from the regions, and the index set after them
        // refers to both.
        regions = Regions();
        ParkTypeSelection.Options = [.. regions.Select(static park => new ParkTypeOption(park))];
        ParkTypeSelection.Set(regions.IndexOf(guest.ParkType));
        // The row may have been locked while it showed another guest.
        ParkTypeSelection.Interactable = true;
        CloseEditor();
        ShowGift();
        StartTimer(1);
    }

    protected override void registerServices()
    {
        base.registerServices();
        guests = Services.GetService<INPCManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<NPCChangedMessage>(OnNpcChanged);
        // The list may have assigned the guest before this ran.
        if (DataProvider is not null) Refresh();
    }

    protected override void OnTimerTick() => ShowGift();

    /// <summary>Another one may have taken the last place in the park, or left one.</summary>
    private void OnNpcChanged(NPCChangedMessage message)
    {
        if (message.DataProvider == DataProvider) Refresh();
        else ShowRoom();
    }

    private void ShowRoom()
    {
        // Goes by the guests who have an entity now, so the result can change through somebody
        // else's move.
        var full = guests.CapReached;
        InParkButton.Interactable = !full;
        // The button's object must carry a tool tip trigger, which explains why the button is off
        // or what it does.
        InParkButton.Object.Find<TextToolTipTrigger>()!.Text = Loca.Get(full ? "npc_park_full" : "npc_to_park");
    }

    private void CloseEditor() => (NameRow.ActiveSelf, NameEditor.ActiveSelf) = (true, false);

    private void ShowGift()
    {
        if (DataProvider is not { } guest) return;
        RewardButton.Interactable = guest.HasGift;
        // Empty if a gift is ready or he has no cooldown; the button alone then tells which.
        RewardTimeTxt.Content = guest.HasGift || guest.Data.RewardCooldown is not { } ready ? "" : DateUtils.timeSpanString(ready.GetRemainingSeconds());
    }

    /// <summary>
    /// Runs as a routine beside the timer and ends by unlocking, whichever guest the row shows by
    /// then.
    /// </summary>
    private IEnumerator LockDropdown()
    {
        ParkTypeSelection.Interactable = false;
        yield return Wait.Seconds(DropdownLockSeconds);
        ParkTypeSelection.Interactable = true;
    }
}
