/*
 * Shows one team with either the time left on its contract or a note that it has ended. Setting
 * EmployeeTeam, a staff change and each timer tick all lead to the same Refresh, which redraws
 * everything from the team. The extend button passes the team on to the surrounding window.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>A team with what is left of its contract.</summary>
public sealed class EmployeeTeamViewModel : ViewModelBehavior
{
    private IEmployeeManager manager = null!;

    public Text? ContractDescription, ContractDescriptionTime;
    public EmployeeTeamImage TeamImage = null!;
    public SceneObject EmptyState = null!, FilledState = null!, ExtendButton = null!, ExtendPrematurelyButton = null!;

    public VOEmployeeTeam? EmployeeTeam
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>
    /// Calls the handler by name with the team as argument, so its parameter has to stay a
    /// VOEmployeeTeam.
    /// </summary>
    [Operation]
    public void OnExtendClick() => Object.Call(nameof(EmployeeExpiredWindow.OnExtendClicked), EmployeeTeam);

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IEmployeeManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<EmployeesChangedMessage>(_ => Refresh());
        StartTimer(1);
    }

    /// <summary>
    /// A contract can end without any message, so the tick redraws the buttons as well as the time.
    /// </summary>
    protected override void OnTimerTick() => Refresh();

    private void Refresh()
    {
        (EmptyState.ActiveSelf, FilledState.ActiveSelf) = (EmployeeTeam is null, EmployeeTeam is not null);
        if (EmployeeTeam is not { } team) return;

        // Decides both pairs below: a running contract shows its time and the early extension, an
        // ended one the note and the normal extension. The two texts are optional, the buttons are
        // not.
        var runs = team.IsUnderContract;
        ContractDescription?.Object.ActiveSelf = !runs;
        ContractDescription?.Content = Loca.Get("employee_expired_window_expired_text");
        ContractDescriptionTime?.Object.ActiveSelf = runs;
        ContractDescriptionTime?.Content =
            $"{Loca.Get("employee_expired_window_expiring_time")}\n{DateUtils.timeSpanString(team.SecondsLeft)}";
        (ExtendPrematurelyButton.ActiveSelf, ExtendButton.ActiveSelf) = (runs, !runs);
        TeamImage.Template = manager.TeamTemplates.GetTemplate($"{team.EmployeesTeamId}");
    }
}
