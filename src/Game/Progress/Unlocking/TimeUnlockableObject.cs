using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>Hides its object until a moment has come, or a feature has opened before that.</summary>
public class TimeUnlockableObject : Component
{
    private MessageSubscriptionToken? ticks;
    private EpochTime releaseTime = null!;

    /// <summary>The game constant that has the moment, in Unix seconds.</summary>
    public string UnlockTimeConstant { get; set; } = "";

    public UnlockableFeature FeatureOverride { get; set; }

    protected override void OnStart()
    {
        releaseTime = new((long)ServiceLocator.GetService<IGameConstants>().GetNumberDouble(UnlockTimeConstant));
        Check();
        if (!Object.ActiveSelf) ticks = ServiceLocator.GetService<IMessageBus>().Subscribe<GameTickMessage>(_ => Check());
    }

    protected override void OnDestroy() => ticks?.Dispose();

    private void Check()
    {
        Object.ActiveSelf = releaseTime.isPast() || ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(FeatureOverride);
        if (Object.ActiveSelf) ticks?.Dispose();
    }
}
