using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>Opens the windows of events that have begun or ended, one after another, each in a free moment.</summary>
internal sealed class EventAnnouncements(IEventManager events)
{
    private readonly Queue<IEventTemplate> waiting = [];

    public void Add(IEventTemplate template)
    {
        waiting.Enqueue(template);
        FreeMoment.Instance?.BeginAnew();
    }

    public void ShowNext()
    {
        if (FreeMoment.IsNow && waiting.TryDequeue(out var next)) events.GetEventWizard(next).OpenEventPopup();
    }

    public void Clear() => waiting.Clear();
}
