using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Motion.Stages;

/// <summary>Knows the stage of each enclosure, and runs those that are seen.</summary>
public interface IStageManager
{
    /// <exception cref="ArgumentException">The entity has one already.</exception>
    void RegisterStage(GameEntity entity, Stage stage);

    void RemoveStage(GameEntity entity, Stage stage);

    /// <exception cref="KeyNotFoundException">The entity has none.</exception>
    Stage GetStageByEntity(GameEntity entity);

    /// <summary>Those of the park on the screen.</summary>
    IEnumerable<Stage> GetStagesOfCurrentInstance();
}
