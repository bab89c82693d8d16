namespace Halvorn.Fennic.App.Start;

/// <summary>A service of the publisher that works with those of the game.</summary>
public interface IServiceLocatorListener
{
    /// <summary>The game's services can be asked for.</summary>
    void OnAllFennicServicesRegistered();
}
