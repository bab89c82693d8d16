namespace Halvorn.Fennic.Progress.Events;

/// <summary>Does what one kind of event needs at each of its moments. It is made anew each time and remembers nothing.</summary>
public interface IEventWizard
{
    void SetTemplate(IEventTemplate template);

    /// <returns>What the server is told with the activation.</returns>
    Dictionary<string, string> ActivateEvent();

    void DeactivateEvent();

    void RemoveEvent();

    void OpenEventPopup();
}
