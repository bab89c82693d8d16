using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Shows the windows and popups about the staff for their pictures.</summary>
internal sealed class EmployeeScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(EmployeesWindow)), new(typeof(EmployeeInfoWindow)), new(typeof(EmployeeExpiredWindow)),
        Popup<ChooseEmployeeNotification>(static () => new ChooseEmployeeNotificationData
            { Title = SampleTitle, Content = SampleText, EmployeeSlot = new() }),
        Popup<ChooseContractNotification>(static () => new ChooseContractNotificationData
            { Title = SampleTitle, Content = SampleText, EmployeeSlot = new(), EmployeeTeamTemplate = Teams[0] }),
        Popup<ExtendEmployeeContractNotification>(static () => new ExtendEmployeeContractNotificationData
            { Title = SampleTitle, Content = SampleText, EmployeeSlots = [], EmployeeTeamTemplates = [Teams[0], Teams[1]] }),
        Popup<BuyEmployeeSlotsNotification>(static () => new BuyEmployeeSlotsNotificationData { BasePrice = new VOPrice(15, Currency.Premium) }),
        Popup<FireEmployeeNotification>(
            static () => new FireEmployeeNotificationData { Title = SampleTitle, TeamsToFire = [Sample(Teams[0]), Sample(Teams[1])] },
            "alert_button_yes"),
    ];

    private static IReadOnlyList<VOEmployeeTeamTemplate> Teams =>
        ServiceLocator.GetService<IEmployeeManager>().TeamTemplates.GetTemplates();

    private static VOEmployeeTeam Sample(VOEmployeeTeamTemplate team) => new()
    {
        Id = MongoId.CreateNew(), EmployeesTeamId = team.Id, ContractTime = EpochTime.NOW(),
        Employees = [new() { WorkLog = [new() { Amount = 3, XPCollected = 120 }] }],
    };
}
