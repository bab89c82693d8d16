using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Queue;

/// <summary>
/// Answers whether something may come by itself now. Popups, talks, scenes, news, events, contracts and new features ask it, so that none of
/// them falls into the player's hands: he has to be in a park of his own, with no window, question, talk, menu or tool before him.
/// </summary>
public sealed class FreeMoment : Component
{
    /// <summary>Seconds in which the player sees what he has done before the next thing comes.</summary>
    private const float Pause = 1;

    private readonly HashSet<object> tools = [];
    private float lasted;

    public static FreeMoment? Instance { get; private set; }

    /// <summary>
    /// Nothing is in the way. Talks, scenes and new features go on with the story at once, and the news are the first thing that the player
    /// sees at home.
    /// </summary>
    public static bool IsFree => Instance is { IsBusy: false };

    /// <summary>It has been so for a moment, and all else may cover the park.</summary>
    public static bool IsNow => IsFree && Instance!.lasted >= Pause;

    private bool IsBusy =>
        tools.Count > 0
        || PopupManager.Instance is not { IsLoading: false, IsVisiting: false, HoldsBack: false } popups
        || popups.GetActiveNotification() is not null || popups.IsAwaited
        || ServiceLocator.GetService<IUIManager>().HasWindow
        || !ServiceLocator.GetService<IInputManager>().IsDefaultInputMode()
        || ParkInputComponent.Instance is { ContextMenuOpen: true }
        || ServiceLocator.GetService<IDialogueManager>() is { InDialogue: true }
        || ServiceLocator.GetService<INewsManager>() is { Returns: true };

    /// <summary>A tool may lie ready before the player has taken anything in his hand.</summary>
    public void SetInUse(object tool, bool inUse)
    {
        if (inUse) tools.Add(tool);
        else tools.Remove(tool);
    }

    /// <summary>Something new is about to come. The player is to see first what has brought it.</summary>
    public void BeginAnew() => lasted = 0;

    protected override void OnCreate() => Instance = this;

    protected override void OnUpdate(float seconds)
    {
        var before = lasted;
        lasted = IsBusy ? 0 : lasted + seconds;
        if (before >= Pause || lasted < Pause) return;
        // Windows first: they hold what the player has to decide.
        ServiceLocator.GetService<IMessageBus>().Publish(new FreeMomentMessage(this));
        ServiceLocator.GetService<IUIManager>().ShowNext();
    }

    protected override void OnDestroy() => Instance = null;
}
