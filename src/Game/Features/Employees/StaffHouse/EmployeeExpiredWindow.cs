using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.Work;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>
/// Lists the teams whose contract ends within a day. The player keeps them, or lets those go whose contract has ended: before that it does
/// not close.
/// </summary>
public sealed class EmployeeExpiredWindow : BaseWindow
{
    private IEmployeeManager manager = null!;

    public SwipeListConfig EmployeeList = null!;
    public SceneObject PriceBtn = null!;
    public PriceDisplayConfig Price = null!;

    /// <summary>The player keeps one of them.</summary>
    [Operation]
    public void OnExtendClicked(VOEmployeeTeam team)
    {
        if (manager.GetSlotForEmployee(team) is { } slot && TemplateOf(team) is { } template)
            Bus.Publish(EmployeeSlotViewModel.AskForContract(this, template, slot));
    }

    [Operation]
    public void ExtendAllEmployees()
    {
        var ending = manager.EmployeeTeams.Where(team => team.SecondsLeft <= Contract.SecondsPerDay && Listed(team)).ToList();
        if (ending is [var only]) OnExtendClicked(only);
        else if (ending.Count > 0)
            Bus.Show(new ShowPopupMessage(
                this, typeof(ExtendEmployeeContractNotification), null, new ExtendEmployeeContractNotificationData
                {
                    Title = Loca.Get("employees_expired_window_header"), Content = Loca.Get("popup_extend_all_contracts_description"),
                    EmployeeTeamTemplates = ending.ConvertAll(team => TemplateOf(team)!),
                    EmployeeSlots = ending.ConvertAll(team => manager.GetSlotForEmployee(team)!),
                }));
    }

    [Operation]
    public void ExpireRemainingEmployeesAndClose()
    {
        var ended = manager.EmployeeTeams.Where(static team => !team.IsUnderContract).ToList();
        if (ended.Count == 0) Leave();
        else
            Bus.Publish(FireEmployeeCommand.Ask(this, ended, () =>
            {
                foreach (var team in ended)
                {
                    GrantEmployeeXP.ForAll(team.Employees);
                    new FireEmployeeCommand(team).Execute();
                }
                Leave();
            }));

        void Leave()
        {
            MayClose = true;
            OnCloseClicked();
        }
    }

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IEmployeeManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<EmployeesChangedMessage>(_ =>
        {
            Refresh(keepPage: true);
            // Everybody has been kept: there is nothing left to ask.
            if (MayClose && !manager.EmployeeTeams.Any(EndsSoon)) OnCloseClicked();
        });
        // Who lacks the money for them gets it first. Then he is asked again.
        ListenTo<Navigate>(message =>
        {
            if (!MayClose && (message.ScreenType == typeof(BankWindow) || message.ScreenType == typeof(PremiumShopWindow)))
                Bus.Publish(new CloseCurrentWindowMessage(this));
        });
        Refresh(keepPage: false);
        StartTimer(1);
    }

    /// <summary>A contract may end while the player looks at it.</summary>
    protected override void OnTimerTick()
    {
        if (MayClose && !MayLeave) Refresh(keepPage: true);
    }

    /// <summary>Nobody waits to hear what becomes of him.</summary>
    private bool MayLeave => manager.EmployeeTeams.All(static team => team.IsUnderContract);

    private VOEmployeeTeamTemplate? TemplateOf(VOEmployeeTeam team) => manager.TeamTemplates.GetTemplate($"{team.EmployeesTeamId}");

    /// <summary>It has a place, and it is known what it costs.</summary>
    private bool Listed(VOEmployeeTeam team) => manager.GetSlotForEmployee(team) is not null && TemplateOf(team) is not null;

    private bool EndsSoon(VOEmployeeTeam team) => team.SecondsLeft < Contract.SecondsPerDay && Listed(team);

    private void Refresh(bool keepPage)
    {
        MayClose = MayLeave;
        if (manager.EmployeeBuildingInstance?.GetModule<BuildingDataProvider>() is not { } house) return;

        var teams = manager.EmployeeTeams.Where(EndsSoon)
            .OrderBy(static team => team.SecondsLeft).ToList();
        EmployeeList.Show(teams.Select(manager.GetSlotForEmployee), (EmployeeSlotViewModel view, VOEmployeeSlot? slot) =>
        {
            view.BuildingData = house;
            view.Data = slot;
        }, static view => view.Data = null, keepPage);
        UpdateExtendAll(teams);
    }

    /// <summary>What it costs to keep all of them for a week.</summary>
    private void UpdateExtendAll(List<VOEmployeeTeam> teams)
    {
        PriceBtn.ActiveSelf = teams.Count > 1;
        if (teams.Count > 1) Price.Price = WageQuote.For(teams.ConvertAll(team => TemplateOf(team)!), Contract.Lengths[0], extends: true).Price;
    }
}
