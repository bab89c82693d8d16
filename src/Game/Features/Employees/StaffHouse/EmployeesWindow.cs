/*
 * Fills a swipe list with the cards of the staff house. RefreshSlots runs once at the start and
 * again after each staff change, when it keeps the page the player is on.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>The places of the staff house: first the next empty one, then the teams, those whose contract ends soonest before others.</summary>
public sealed class EmployeesWindow : BaseWindow
{
    private const string HintType = "employee_window_hint";

    private IEmployeeManager manager = null!;

    public SwipeListConfig EmployeeSlotConfig = null!;
    public HintViewModel Hint = null!;

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IEmployeeManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<EmployeesChangedMessage>(_ => RefreshSlots(keepPage: true));
        RefreshSlots(keepPage: false);
    }

    protected override void LateInit()
    {
        base.LateInit();
        Hint.Config = new HintConfig(HintType, Loca.Get(HintType));
        Hint.Refresh();
    }

    private void RefreshSlots(bool keepPage)
    {
        // Without a staff house the list is left untouched.
        if (manager.EmployeeBuildingInstance?.GetModule<BuildingDataProvider>() is not { } house) return;

        var slots = house.Data.EmployeeSlots!;
        // Evaluated lazily, when the list below goes through it.
        var staffed = slots.Where(slot => manager.GetEmployeeTeamForSlot(slot) is not null)
            .OrderBy(slot => manager.GetEmployeeTeamForSlot(slot)!.SecondsLeft);
        // Locked places count as empty too, so this card may offer a purchase. The lowest level
        // wins: of empty places for levels 5 and 9 only the first is shown. Places without a
        // template are passed over, unless none has one.
        var next = slots.Where(static slot => string.IsNullOrEmpty(slot.EmployeeTeamId?.Value))
            .MinBy(slot => house.Template.EmployeeSlots?.Find(template => template.SlotId == slot.TemplateId)?.MinLevel);
        // With no empty place left, only the teams are shown.
        IEnumerable<VOEmployeeSlot> shown = next is null ? staffed : staffed.Prepend(next);
        EmployeeSlotConfig.Show(shown, (EmployeeSlotViewModel view, VOEmployeeSlot slot) =>
        {
            view.BuildingData = house;
            view.Data = slot;
        }, static view => view.Data = null, keepPage);
    }
}
