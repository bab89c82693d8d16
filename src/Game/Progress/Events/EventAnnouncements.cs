using System.Collections;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>
/// Opens the windows of events that have begun or ended, one after another, whenever no other one is open and the player isn't in the
/// middle of something. Who has just come home first sees what has happened there.
/// </summary>
internal sealed class EventAnnouncements(IEventManager events, IInputManager input)
{
    private readonly Queue<IEventTemplate> waiting = [];
    private bool home;

    private static INavigator? Navigator => ServiceLocator.HasService<INavigator>() ? ServiceLocator.GetService<INavigator>() : null;

    public void Add(IEventTemplate template)
    {
        waiting.Enqueue(template);
        ShowNext();
    }

    /// <summary>A window has closed, or the player has finished what he did.</summary>
    public void ShowNext()
    {
        if (!home || Navigator is not { CurrentNavigate: null } || !input.IsDefaultInputMode()) return;
        if (ServiceLocator.GetService<INewsManager>() is { Returns: true }) return;
        if (waiting.TryDequeue(out var next)) events.GetEventWizard(next).OpenEventPopup();
    }

    /// <summary>The server has told how the park is. The news about that come with the next frame.</summary>
    public IEnumerator ComeHome()
    {
        yield return Wait.Seconds(0.1);
        home = true;
        ShowNext();
    }

    public void Clear()
    {
        waiting.Clear();
        home = false;
    }
}
