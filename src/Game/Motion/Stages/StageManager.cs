/*
 * Maps entities to their stages and decides in each timed update which stages advance. One is
 * updated if its entity belongs to the current instance's entity manager, the camera doesn't miss
 * its bounds and low memory doesn't forbid it; the others are paused. The memory preference is
 * read on initialization and again whenever user data arrives.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Motion.Stages;

/// <summary>Runs the stages in sight, once a frame. Where memory is short only the hospital's runs, for its staff.</summary>
public sealed class StageManager(IMessageBus messageBus, IInstanceManager instanceManager)
    : InitializableService(messageBus), IStageManager, IUpdatable
{
    private readonly Dictionary<GameEntity, Stage> entityStages = [];

    public override int PriorityNum => 2;

    public bool LowMemActive { get; private set; }

    public void RegisterStage(GameEntity entity, Stage stage) => entityStages.Add(entity, stage);

    public void RemoveStage(GameEntity entity, Stage stage) => Log.Info($"remove stage: {entityStages.Remove(entity)}");

    public Stage GetStageByEntity(GameEntity entity) => entityStages[entity];

    /// <summary>
    /// Evaluated lazily: which park is on the screen is asked during enumeration, not at the call.
    /// </summary>
    public IEnumerable<Stage> GetStagesOfCurrentInstance() =>
        entityStages.Where(pair => IsOnScreen(pair.Key)).Select(static pair => pair.Value);

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public bool TimedUpdate(float dtime)
    {
        if (entityStages.Count == 0) return true;
        var saving = LowMemActive && instanceManager.Current.ParkManager.ShownType != ParkType.Rehab;
        var sight = World.Current.System<RenderStage>().MainCamera?.Frustum;
        foreach (var (entity, stage) in entityStages)
        {
            // A stage keeps its Running flag from its last update, so one that is skipped must be
            // paused or it would still count as running. Without a camera the comparison gives
            // null == false, which is false, so sight rules nothing out.
            if (saving || !IsOnScreen(entity) || sight?.Sees(stage.Bounds) == false) stage.Pause();
            else stage.Update(dtime);
        }
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    protected override void InitializeSelf()
    {
        ReadPreference();
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(_ => ReadPreference()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => entityStages.Clear();

    private void ReadPreference() => LowMemActive = WWWResourceLoader.IsLowOnMemory(World.Current.System<Preferences>());

    private bool IsOnScreen(GameEntity entity) => entity.EntityManager == instanceManager.Current.EntityManager;
}
