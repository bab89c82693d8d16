using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts the things of a kind that stand in the player's park.</summary>
public abstract class BaseInParkCondition : OwnParkCondition
{
    /// <param name="entity">What may count.</param>
    /// <param name="checkPark">It isn't known yet whether it stands in the park that is meant.</param>
    protected abstract bool CheckEntityMatch(GameEntity entity, bool checkPark);

    protected override void Init()
    {
        base.Init();
        ListenTo<GameEntityBuiltMessage>(message => Count(message.GameEntity, 1));
        ListenTo<EntityRemovingMessage>(message => Count(message.Entity, -1));
    }

    protected override long CalcProgress() => OwnEntities?.GetEntities().Count(entity => CheckEntityMatch(entity, checkPark: false)) ?? 0;

    private void Count(GameEntity? entity, int difference)
    {
        if (entity is not null && CheckEntityMatch(entity, checkPark: true)) AddProgress(difference);
    }
}
