namespace Halvorn.Core.Entities;

/// <summary>A module that hears of each state that its entity is given, also of the one that it has.</summary>
public interface IGameEntityStateListener
{
    void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState);
}
