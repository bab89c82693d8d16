using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>Tells what stands in the park from what the player only has in hand.</summary>
public static class Ghosts
{
    extension(GameEntity entity)
    {
        /// <summary>It is new, and the player is still looking for a place for it. What he only moves is no ghost.</summary>
        public bool IsGhost =>
            entity.CurrentState == GameEntityState.Placing && entity.GetModule<IPlacableModule>()?.Product is not null;
    }
}
