namespace Halvorn.Core.Application;

/// <summary>Calls the services in each frame, in the order in which they joined.</summary>
public interface IUpdater
{
    void AddUpdatable(IUpdatable updatable);

    void RemoveUpdatable(IUpdatable updatable);

    void Update(float dtime);

    void FixedStep(float dtime);
}
