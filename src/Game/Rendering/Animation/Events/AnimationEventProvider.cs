using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation.Events;

/// <summary>Watches the figure of its object and tells when an animation passes one of its events.</summary>
public sealed class AnimationEventProvider : Component, IAnimationEventProvider
{
    private readonly List<AnimationEventConfig> currentEvents = [];
    private IAnimationPlayer? player;
    private float previous;

    public event EventHandler<AnimationEventEventArgs>? AnimationEvent;

    public List<AnimationEventsConfig> EventsConfigs { get; set; } = [];

    /// <summary>A content file that lists more events.</summary>
    public string? Events { get; set; }

    protected override void OnStart()
    {
        if (Events is not null) EventsConfigs.Add(ContentFile.Read<AnimationEventsConfig>(Events));
        player = Object.Find<IAnimationPlayer>();
        if (player is null) return;
        player.AnimationChanged += OnAnimationChanged;
        player.AnimationUpdated += OnAnimationUpdated;
    }

    protected override void OnDestroy()
    {
        player?.AnimationChanged -= OnAnimationChanged;
        player?.AnimationUpdated -= OnAnimationUpdated;
    }

    private void OnAnimationChanged(object? sender, AnimationChangedEventArgs change)
    {
        // What lies behind the last look happens all the same. Of an animation that was cut short, only what lasts does.
        if (change.Old is { } old) Raise(old.Config, 1, onlyLasting: !old.PlayedOut);
        currentEvents.Clear();
        // The beginning itself counts.
        previous = -1;
        if (change.New is null) return;
        foreach (var config in EventsConfigs)
            foreach (var happening in config.Events)
                if (happening.Referencing.Contains(change.New.Config.Id)) currentEvents.Add(happening);
    }

    private void OnAnimationUpdated(object? sender, AnimationUpdatedEventArgs update) =>
        Raise(update.Animation.Config, update.NormalizedTime);

    private void Raise(AutoAnimationAnimConfig config, float until, bool onlyLasting = false)
    {
        (var since, previous) = (previous, until);
        for (var i = 0; i < currentEvents.Count; i++)
        {
            if (onlyLasting && !currentEvents[i].Lasts) continue;
            var at = (currentEvents[i].Frame - config.StartFrame) / (config.StopFrame - config.StartFrame);
            if (at >= 0 && at > since && at <= until) AnimationEvent?.Invoke(this, currentEvents[i].Message);
        }
    }
}
