using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>The base of the wizards. Most kinds of event need nothing but their window.</summary>
public abstract class EventWizard<TEvent> : IEventWizard where TEvent : class, IEventTemplate
{
    /// <summary>None if the template is of another kind.</summary>
    protected TEvent? Event { get; private set; }

    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>None while the player doesn't take part in it.</summary>
    protected IUserEvent? UserEvent => ServiceLocator.GetService<IEventManager>().GetUserEvent($"{Event?.Id}");

    public virtual void SetTemplate(IEventTemplate template) => Event = template as TEvent;

    public virtual Dictionary<string, string> ActivateEvent() => [];

    public virtual void DeactivateEvent() { }

    public virtual void RemoveEvent() { }

    public abstract void OpenEventPopup();

    protected void Open(Type window, BaseWindowAction action) =>
        Bus.Publish(new Navigate(this, window, mode: WindowMode.ShowOverlay, windowAction: action));
}
