using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>The base of the little games: it counts the jobs, pays for them and leads to those that are open.</summary>
public abstract class AbstractMinigame(IMessageBus bus, ICoroutineStarter routines) : IMinigame
{
    private readonly List<MessageSubscriptionToken> tokens = [];
    private IMinigameHost host = null!;
    private int jobsDone;

    public event MinigameProgressChanged? OnProgressChanged;

    public abstract MinigameType Type { get; }
    public int TotalJobs { get; protected set; }
    public Vector2 ProgressEffectTarget { get; set; }

    public int JobsDone
    {
        get => jobsDone;
        set
        {
            jobsDone = value;
            OnProgressChanged?.Invoke(jobsDone == TotalJobs);
        }
    }

    protected IMessageBus Bus => bus;
    protected ICoroutineStarter Routines => routines;

    /// <summary>Who has an open job, in the order in which they came.</summary>
    protected List<GameEntity> ToFind { get; set; } = [];

    public abstract bool ValidateConditions();

    public virtual void Start(IMinigameHost host)
    {
        this.host = host;
        OnStart();
        Bus.Publish(new ToggleMinigameUIMessage(this, show: true));
    }

    public virtual void Accelerate() => host.Accelerate(OnAccelerateConfirmed);

    public virtual void FindNext()
    {
        if (ToFind.Count > 0) Bus.Publish(new FocusMessage(ToFind[^1].Spatial.Cell, this));
    }

    public virtual void Cleanup()
    {
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
        Bus.Publish(new ToggleMinigameUIMessage(this, show: false));
        OnCleanup();
    }

    /// <summary>Brings everybody into the park who has a job, and sets <see cref="TotalJobs"/>.</summary>
    protected abstract void OnStart();

    /// <summary>Does all open jobs in the way in which the player does them.</summary>
    protected abstract void OnAccelerateConfirmed();

    protected abstract void OnCleanup();

    protected void AddSubscriptionForCleanup(MessageSubscriptionToken token) => tokens.Add(token);

    /// <summary>Each of these messages is a job of this game.</summary>
    protected void CountJobs<TMessage>() where TMessage : MinigameJobMessage =>
        AddSubscriptionForCleanup(bus.Subscribe<TMessage>(OnJobDone));

    protected virtual void OnJobDone(MinigameJobMessage job)
    {
        JobsDone++;
        ToFind.Remove(job.Entity);
        Bus.Publish(new EffectMessage(this, new CollectEffect(
            IconUtils.GetIcon(Icons.XP), WorldGUIUtils.World2UIPosition(job.WorldPos, "UI_Ingame"), ProgressEffectTarget, amount: 1,
            playDrop: true, "FriendPointCollectEffect")));
    }
}
