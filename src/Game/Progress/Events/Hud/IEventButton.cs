namespace Halvorn.Fennic.Progress.Events.Hud;

/// <summary>Stands over the park for one event.</summary>
public interface IEventButton
{
    IUserEvent? UserEvent { get; set; }
}
