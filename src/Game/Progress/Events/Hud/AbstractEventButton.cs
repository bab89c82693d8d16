using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.Events.Hud;

/// <summary>The base of the events' buttons over the park. A click opens the event's window; when its time is over, the button goes.</summary>
public abstract class AbstractEventButton : ViewModelBehavior, IEventButton
{
    public IUserEvent? UserEvent
    {
        get;
        set
        {
            field = value;
            if (value?.Template is null) return;
            // When all events come back into sight together, the new buttons haven't woken up yet.
            if (Events is null) RunOnEnable(Show);
            else Show();
        }
    }

    protected IEventManager Events { get; private set; } = null!;

    protected IEventTemplate? Event => UserEvent?.Template;

    protected EventButton Button => field ??= Object.Find<EventButton>()!;

    /// <summary>Until nothing is left of the event.</summary>
    protected string TimeLeft => DateUtils.timeSpanString((Event?.RemoveDate ?? Event?.EndDate)?.GetRemainingSeconds() ?? 0);

    [Operation]
    public void ShowEventInfo()
    {
        if (Event is { } template) Events.GetEventWizard(template).OpenEventPopup();
    }

    protected override void registerServices()
    {
        base.registerServices();
        Events = Services.GetService<IEventManager>();
    }

    private void Show()
    {
        OnUserEventSet();
        StartTimer(1);
    }

    /// <summary>There is an event to show.</summary>
    protected abstract void OnUserEventSet();

    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        // Some pictures are still being taken at first.
        if (Button.Icon == "") Button.Icon = Event?.GetIcon()?.Name ?? "";
        if (Event is { } template && template.RemoveDate?.GetRemainingSeconds() is null or 0) Object.ActiveSelf = false;
    }
}
