namespace Halvorn.Core.Application;

/// <summary>A service that does something in each frame, once it has added itself to the updater.</summary>
public interface IUpdatable
{
    /// <summary>Hands it the updater when it is created.</summary>
    void SetUpdater(IUpdater updater);

    /// <returns>False to be called no more.</returns>
    bool TimedUpdate(float dtime);

    /// <inheritdoc cref="TimedUpdate"/>
    bool OnFixedStep(float dtime);
}
