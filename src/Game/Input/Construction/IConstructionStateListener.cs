namespace Halvorn.Fennic.Input.Construction;

/// <summary>A module that hears when its entity becomes a building site, and when it no longer is one.</summary>
public interface IConstructionStateListener
{
    void OnConstructionStarted();

    /// <summary>Also each time that a finished one has been moved.</summary>
    void OnConstructionFinished();
}
