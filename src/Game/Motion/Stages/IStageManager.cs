using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Motion.Stages;

/// <summary>Knows the stage of each enclosure, and runs those that are seen.</summary>
public interface IStageManager
{
    /// <summary>Memory was short when the player logged in: only the hospital's stage runs, and animals do less.</summary>
    bool LowMemActive { get; }

    /// <exception cref="ArgumentException">The entity has one already.</exception>
    void RegisterStage(GameEntity entity, Stage stage);

    void RemoveStage(GameEntity entity, Stage stage);

    /// <exception cref="KeyNotFoundException">The entity has none.</exception>
    Stage GetStageByEntity(GameEntity entity);

    /// <summary>Those of the park on the screen.</summary>
    IEnumerable<Stage> GetStagesOfCurrentInstance();
}
