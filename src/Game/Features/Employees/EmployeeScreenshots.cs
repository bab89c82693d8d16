/*
 * Prepares staff for the screenshots and lists the windows and popups to be shown.
 * InitializeWindows hires one team for each listed profession through the same payment requests
 * that the game uses, after buying the missing places. Steps then opens the windows on that staff
 * and fills the popups with data from the team templates or with made-up teams. Texts, slots and
 * templates are looked up when a step runs, since its data comes from a lambda.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Shows the windows and popups about the staff for their pictures.</summary>
internal sealed class EmployeeScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// Each name completes a template id, such as "employee_team_single_gardener", and their number
    /// says how many places are needed.
    /// </summary>
    private static readonly string[] Professions = ["garbageman", "gardener", "zookeeper"];

    /// <summary>
    /// The popups read the first two team templates by index, so at least two must be loaded when
    /// they are shown.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(EmployeesWindow)), new(typeof(EmployeeInfoWindow)),
        new(typeof(EmployeeExpiredWindow), static () =>
        {
            // The server knows better.
            foreach (var team in Staff.EmployeeTeams) team.ContractTime = EpochTime.FromDelta(Contract.SecondsPerDay / 2);
            // Opened after the loop, so that the window finds each team with half a day left. The
            // loop changes the real teams, not copies made for the picture.
            Staff.ShowEmployeeExtendWindow();
        }),
        Popup<ChooseEmployeeNotification>(static () => new ChooseEmployeeNotificationData
        {
            Title = Loca.Get("popup_choose_employee_title"), Content = Loca.Get("popup_choose_employee_content"), EmployeeSlot = Free,
        }),
        Popup<ChooseContractNotification>(static () => new ChooseContractNotificationData
        {
            Title = Loca.Get("popup_extend_contract_title"), Content = Loca.Get("popup_extend_contract_content"),
            EmployeeSlot = Free, EmployeeTeamTemplate = Teams[0], ExtendContract = true,
        }),
        Popup<ExtendEmployeeContractNotification>(static () => new ExtendEmployeeContractNotificationData
        {
            Title = Loca.Get("employees_expired_window_header"), Content = Loca.Get("popup_extend_all_contracts_description"),
            EmployeeSlots = [], EmployeeTeamTemplates = [Teams[0], Teams[1]],
        }),
        Popup<BuyEmployeeSlotsNotification>(static () => new BuyEmployeeSlotsNotificationData { BasePrice = new VOPrice(15, Currency.Premium) }),
        Popup<FireEmployeeNotification>(static () => new FireEmployeeNotificationData
        {
            Title = Loca.Get("popup_fire_employee_title"), TeamsToFire = [Sample(Teams[0]), Sample(Teams[1])],
        }, "alert_button_yes"),
    ];

    private static IEmployeeManager Staff => ServiceLocator.GetService<IEmployeeManager>();

    /// <summary>
    /// With a full or missing house the popup gets a blank slot that belongs to no building, which
    /// is enough to show it.
    /// </summary>
    private static VOEmployeeSlot Free => Staff.GetFreeEmployeeSlot() ?? new();

    private static IReadOnlyList<VOEmployeeTeamTemplate> Teams => Staff.TeamTemplates.GetTemplates();

    /// <summary>Hires three people, as far as the staff house has room or can be given some.</summary>
    public override IEnumerator? InitializeWindows()
    {
        // Staff that is already there is kept as it is, and without a house nobody can be hired,
        // so in both cases there is nothing to prepare.
        if (Staff.EmployeeTeams.Count > 0 || Staff.EmployeeBuildingInstance?.GetModule<BuildingDataProvider>() is not { } house) return null;
        // Buys just what is missing: with one free place and three professions, two. If three or
        // more are free, Take gets zero or less and yields nothing.
        foreach (var place in BuyEmployeeSlotRequest.OfferedIn(house).Take(Professions.Length - Staff.GetFreeEmployeeSlotCount()))
            Pay(new BuyEmployeeSlotRequest(house.Data, place, BuyEmployeeSlotRequest.Price));
        foreach (var profession in Professions)
        {
            // Asked anew for each profession, because the hire before has used up a place. If too
            // few could be bought, the remaining professions are left out.
            if (Staff.GetFreeEmployeeSlot() is not { } slot) break;
            var team = Staff.TeamTemplates.GetTemplate($"employee_team_single_{profession}")!;
            // The quote and the request below must use the same length, or the price would not fit
            // the contract.
            var wage = (VOPrice)WageQuote.For([team], Contract.Lengths[0], extends: false).Price;
            Pay(new HireEmployeeRequest(house.Data, slot, team, wage, Contract.Lengths[0]));
        }
        return SendCommands();
    }

    /// <summary>
    /// Goes straight to the payment manager, without the confirmation popup that EmployeeManager
    /// puts before it.
    /// </summary>
    private static void Pay(BasePaymentRequest request) => ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request);

    /// <summary>
    /// Exists for the popup alone and is not added to the park. The single employee has a work log
    /// so that there is some work to show.
    /// </summary>
    private static VOEmployeeTeam Sample(VOEmployeeTeamTemplate team) => new()
    {
        Id = MongoId.CreateNew(), EmployeesTeamId = team.Id, ContractTime = EpochTime.NOW(),
        Employees = [new() { WorkLog = [new() { Amount = 3, XPCollected = 120 }] }],
    };
}
