/*
 * Shows one place as a card in one of four states: locked by level, locked but for sale, free or
 * occupied. Setting BuildingData or Data runs Refresh, which hides the card until both are there,
 * then looks up the team and keeps it for the click handlers and the timer. While a team is there,
 * the timer rewrites its remaining time. Clicks lead to the popups for buying, hiring, extending
 * or firing.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>The card of a place in the staff house: it is bought, filled, kept and freed here.</summary>
public sealed class EmployeeSlotViewModel : ViewModelBehavior
{
    private static readonly SKColor TimeColor = new(56, 26, 0), LastDayColor = new(255, 0, 0);

    private IEmployeeManager manager = null!;
    /// <summary>
    /// Set by Refresh and null for a place without a team. The handlers and the timer use it as the
    /// last Refresh left it.
    /// </summary>
    private VOEmployeeTeam? team;

    public PriceDisplayConfig? PriceDisplay;
    public Text LockedLevelLabel = null!, ExpirationTimeLabel = null!, FreeAmountLabel = null!, TeamName = null!;
    public SceneObject Card = null!;
    public SceneObject Occupied = null!, Free = null!, Locked = null!, LevelLocked = null!;
    public SceneObject ExtendContractButton = null!, RehireButton = null!, FindButton = null!, FireEmployeeButton = null!;
    public EmployeeTeamImageMedium TeamImage = null!;

    /// <summary>What it is in.</summary>
    public BuildingDataProvider? BuildingData
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Without a place there is no card.</summary>
    public VOEmployeeSlot? Data
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>
    /// Looked up by the team's template id. It is null without a team.
    /// </summary>
    private VOEmployeeTeamTemplate? TeamTemplate => team is null ? null : manager.TeamTemplates.GetTemplate($"{team.EmployeesTeamId}");

    public void Refresh()
    {
        Card.ActiveSelf = Data is not null && BuildingData is not null;
        if (Data is not { } slot || BuildingData is not { } house) return;

        // The level comes from the template of the place. If none matches, 0 is used, so that the
        // level does not block the purchase.
        var level = house.Template.EmployeeSlots?.Find(template => template.SlotId == slot.TemplateId)?.MinLevel ?? 0;
        var reached = Services.GetService<IUserLevelProvider>().Level!.Level >= level;
        // Has to come before the states below, which depend on it. A locked place for level 12
        // shows LevelLocked to a player on level 10 and Locked to one on level 12. An unlocked
        // place is Occupied or Free, so just one of the four is on.
        team = manager.GetEmployeeTeamForSlot(slot);
        (Locked.ActiveSelf, LevelLocked.ActiveSelf) = (slot.Locked && reached, slot.Locked && !reached);
        (Occupied.ActiveSelf, Free.ActiveSelf) = (!slot.Locked && team is not null, !slot.Locked && team is null);
        LockedLevelLabel.Content = Loca.Get("level_lock_level", "level", $"{level}");
        PriceDisplay?.Price = BuyEmployeeSlotRequest.Price;
        FreeAmountLabel.Content = $"({manager.GetFreeEmployeeSlotCount()})";

        // A running contract can be extended and an ended one renewed, so at most one of these two
        // buttons shows. A team can be fired in either case.
        ExtendContractButton.ActiveSelf = team is { IsUnderContract: true };
        RehireButton.ActiveSelf = team is { IsUnderContract: false };
        FireEmployeeButton.ActiveSelf = team is not null;
        // It leads into the park, and this window may have to stay. Without any path, nobody has come.
        FindButton.ActiveSelf = Object.FindAbove<BaseWindow>() is { MayClose: true }
            && team is { Employees: [var first, ..] } && manager.GetEmployees().Contains(first);
        TeamImage.Template = TeamTemplate;
        TeamName.Content = team is null ? "" : Loca.Get($"employee_{team.EmployeesTeamId}_name");
        ExpirationTimeLabel.Object.ActiveSelf = team is not null;
        // An empty place has no time to count down.
        if (team is null) StopTimer();
        else StartTimer(1);
        // Writes the time at once instead of waiting for the first tick.
        RefreshTime();
    }

    [Operation]
    public void OnClick()
    {
        if (Data is not { } slot) return;
        // The order matters: a team comes first, then an unlocked place is filled, and a locked
        // one is offered for sale. A place locked by level ignores the click.
        if (team is not null) OnExtendContractClicked();
        else if (!slot.Locked) OnHireClicked();
        else if (!LevelLocked.ActiveSelf)
            Bus.Show(new ShowPopupMessage(
                this, typeof(BuyEmployeeSlotsNotification), null, new BuyEmployeeSlotsNotificationData { BasePrice = BuyEmployeeSlotRequest.Price }));
    }

    [Operation]
    public void OnHireClicked() => manager.ShowHireEmployeeNotification(Data, null);

    [Operation]
    public void OnExtendContractClicked()
    {
        // Without a known template nothing opens. Data is set whenever team is, as Refresh looks
        // the team up from it.
        if (TeamTemplate is { } template) Bus.Publish(AskForContract(this, template, Data!));
    }

    [Operation]
    public void OnFireClick()
    {
        if (team is null) return;
        var command = new FireEmployeeCommand(team);
        command.ShowConfirmationPopup(() =>
        {
            // The popup has already granted the team's experience by now, so only the removal is
            // left.
            command.Execute();
            Refresh();
        });
    }

    /// <summary>Leads to where the first of them is.</summary>
    [Operation]
    public void OnFocusEmployee()
    {
        // A team without people has nobody to lead to.
        if (team is not { Employees: [var first, ..] }) return;
        var person = manager.GetEmployeeEntity(first.Id);
        // Calls the handler by name, so the card needs no reference to its window. The window is
        // closed before the view moves to the person.
        Object.Call(nameof(BaseWindow.OnCloseClicked));
        Bus.Publish(new FocusMessage(person.Spatial.Cell, this));
    }

    /// <summary>Lets the player choose for how long he keeps a team.</summary>
    internal static ShowPopupMessage AskForContract(object sender, VOEmployeeTeamTemplate team, VOEmployeeSlot slot) => new(
        sender, typeof(ChooseContractNotification), null, new ChooseContractNotificationData
        {
            Title = Loca.Get("popup_extend_contract_title"), Content = Loca.Get("popup_extend_contract_content"),
            EmployeeTeamTemplate = team, EmployeeSlot = slot, ExtendContract = true,
        });

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IEmployeeManager>();
    }

    protected override void OnTimerTick() => RefreshTime();

    private void RefreshTime()
    {
        // The label keeps its old text without a team, but Refresh has hidden it.
        if (team is null) return;
        ExpirationTimeLabel.Content = team.IsUnderContract ? DateUtils.timeSpanString(team.SecondsLeft) : Loca.Get("employee_expired");
        // The comparison is strict: with exactly one day left the time still has the normal
        // colour.
        ExpirationTimeLabel.Colour = team.SecondsLeft < Contract.SecondsPerDay ? LastDayColor : TimeColor;
    }
}
