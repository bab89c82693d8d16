/*
 * Builds the entity of an employee from his stored data and the template of his profession.
 * Everybody gets pins, a data provider and animation; then the way parts between the rehab, where
 * he moves as the animals do, and a park, where he moves as visitors do. In both, instances.IsOwn
 * decides whether he gets modules and behaviours for work. Templates must be filled before anybody
 * is made.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees.Movement;
using Halvorn.Fennic.Features.Employees.Work;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Makes the people who work in the park. In somebody else's they only stroll or stand about.</summary>
public sealed class EmployeeFactory(IMessageBus messageBus, IInstanceManager instances) : DataEntityFactory<VOEmployee>(messageBus)
{
    public TemplateRepository<VOEmployeeTemplate> Templates { get; } = new();

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    /// <summary>
    /// Read anew at each use, so that behaviours get the paths of the instance that is current when
    /// they are made.
    /// </summary>
    private PathManager Paths => instances.Current.PathManager;

    public override void DeInitialize() => Templates.ClearTemplates();

    protected override void AddSpatial(GameEntity entity, string id)
    {
        entity.Spatial = new SimpleSpatialModule(entity);
        entity.Spatial.Init(0, 0, GetGameObjectDefinition(id).occupation);
    }

    protected override void AddModules(GameEntity entity, VOEmployee data)
    {
        // An unknown profession stops here, before any module has been added.
        var template = Templates.GetTemplate(data.TemplateId)
            ?? throw new KeyNotFoundException($"There is no profession \"{data.TemplateId}\".");
        var kind = instances.Current.ParkManager.ShownType;
        var pins = new PinModule(MessageBus, instances, PinPosition.Transform, kind.FigureSize());
        entity.AddModule(pins);
        // The pin module is on the entity in any case, but the provider gets it only in the
        // player's own park. With null its UpdateSimulation returns at once, so other people's
        // staff show no experience pin and open no contract window.
        entity.AddModule(new EmployeeDataProvider(template, data, instances.IsOwn ? pins : null));
        entity.AddModule(new AnimationModule());
        if (BaseParkManager.InRehab) AddHospitalModules(entity, data);
        else
        {
            entity.AddModule(new VisitorMotionModule(kind.VisitorScale()));
            // An empty list means no AgentModule at all: a zookeeper in somebody else's park just
            // stands there, while a gardener there gets two behaviours and strolls.
            if (BehavioursOf(template.EmployeeType) is { Length: > 0 } behaviours) entity.AddModule(new AgentModule(behaviours));
            if (instances.IsOwn && template.EmployeeType == EmployeeType.Garbageman) entity.AddModule(new GarbageManModule(data));
            if (instances.IsOwn && template.EmployeeType == EmployeeType.Gardener) entity.AddModule(new GardenerModule());
            if (instances.IsOwn && template.EmployeeType == EmployeeType.Zookeeper) entity.AddModule(new KeeperWorkModule(data));
        }
    }

    protected override void ModifyEntity(GameEntity entity, VOEmployee data) => entity.CurrentState = GameEntityState.Default;

    /// <summary>They walk among the patients as these do.</summary>
    private void AddHospitalModules(GameEntity entity, VOEmployee data)
    {
        // One motion module is shared by the three behaviours and the RehabEmployeeModule, so that
        // they all steer the same movement.
        var motion = new AnimalMotionModule(ServiceLocator.GetService<IStageManager>());
        entity.AddModule(motion);
        // Elsewhere he keeps his motion module but gets no agent, and so no behaviours.
        if (!instances.IsOwn) return;

        entity.AddModule(new AgentModule(
            new StayOnStageBehaviour(motion), new RehabEmployeeBehaviour(motion), new RehabEmployeeStrollBehaviour(motion, moveEnabled: true)));
        entity.AddModule(new KeeperWorkModule(data));
        entity.AddModule(new RehabEmployeeModule(motion));
    }

    /// <summary>The most urgent first.</summary>
    private IAgentBehaviour[] BehavioursOf(EmployeeType profession) => (instances.IsOwn, profession) switch
    {
        (true, EmployeeType.Garbageman) => [Stay(), new CollectWasteBehaviour(Paths), Stroll(HeatInfluence.Garbageman)],
        (true, EmployeeType.Gardener) => [Stay(), new WaterPlantsBehaviour(Paths), Stroll(HeatInfluence.Gardener)],
        (true, EmployeeType.Zookeeper) => [Stay(), new ZookeeperBehaviour(Paths), Stroll(HeatInfluence.Zookeeper)],
        (false, EmployeeType.Garbageman or EmployeeType.Gardener) => [new StayOnPathBehaviour(Paths), new StrollBehaviour(Paths)],
        _ => [],
    };

    /// <summary>
    /// For staff who work in the player's own park; in somebody else's, BehavioursOf makes the
    /// behaviour without these two settings.
    /// </summary>
    private StayOnPathBehaviour Stay() => new(Paths, cancelJobOnReset: true, stayNearPosition: true);

    /// <summary>
    /// Each working profession passes its own influence, the one thing in which their strolling
    /// differs here.
    /// </summary>
    private EmployeeStrollBehaviour Stroll(HeatInfluence influence) => new(Paths, influence);
}
