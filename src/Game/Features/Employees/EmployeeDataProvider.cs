using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Employees.Work;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>
/// Ties somebody who works in the park to what the server stores of him. A pin tells when his work has brought experience, and a window
/// when his contract runs out.
/// </summary>
/// <param name="pins">Of his entity; without them he works for somebody else.</param>
public sealed class EmployeeDataProvider(VOEmployeeTemplate template, VOEmployee data, PinModule? pins = null)
    : IGameEntityModule, ITemplateNameProviderModule, ISimulationListener, IPinActionHandler, IEntityDragOverHandler, IEnclosureObjectModule
{
    public readonly PinConfig XP_PIN = new("xp", PinBaseType.CollectXpPin) { IconName = Icons.XP };

    public GameEntity Owner { get; set; } = null!;
    public VOEmployeeTemplate Template => template;
    public VOEmployee Data => data;
    public string TemplateName => data.TemplateId;
    public bool IsZookeeper => TemplateName == "employee_zookeeper";

    public GameEntityType GameEntityType => GameEntityTypeZaz.EMPLOYEES;

    /// <summary>None until he has been given one.</summary>
    public VOEmployeeTeam? EmployeeTeam => field ??= Manager.EmployeeTeams.FirstOrDefault(team => team.Id == data.EmployeeTeamId);

    /// <summary>His team is under contract.</summary>
    public bool MayWork => EmployeeTeam is { IsUnderContract: true };

    /// <summary>He is on an errand, and takes no other.</summary>
    public bool IsBusy { get; set; }

    /// <summary>The meadow on which he works; only in the Animal Hospital.</summary>
    public GameEntity? EnclosureEntity { get; set; }

    public bool StandsOnFloor => false;

    private static IEmployeeManager Manager => ServiceLocator.GetService<IEmployeeManager>();

    public void AdvanceSimulation(ParkState state) { }

    public void UpdateSimulation()
    {
        if (pins is null || EmployeeTeam is not { } team) return;
        pins.SetPin(XP_PIN, data.WorkLog.Exists(static work => work.XPCollected >= WorkLogs.XpForPin));
        var contract = (team.Id, team.ContractTime?.ToLong());
        if (team.IsUnderContract && (team.SecondsLeft >= Contract.SecondsPerDay || Manager.ToldOfLastDay.Contains(contract))) return;
        if (FreeMoment.IsNow) Manager.ShowEmployeeExtendWindow();
        if (Manager.ExtendWindowIsOpen) Manager.ToldOfLastDay.Add(contract);
    }

    public void CommitPinAction(PinConfig config)
    {
        if (config == XP_PIN) CollectXp();
    }

    public void HandleDragOver(object? dragged)
    {
        if (dragged is CollectXpPin) CollectXp();
    }

    public void CollectXp()
    {
        if (data.Xp < 1) return;
        ServiceLocator.GetService<ISoundManager>().PlaySound(Sounds.COLLECT_XP, mixerGroup: SoundManager.SFX);
        new GrantEmployeeXP(this).Execute();
    }
}
