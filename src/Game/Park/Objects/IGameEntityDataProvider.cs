namespace Halvorn.Fennic.Park.Objects;

/// <summary>Tells the server what becomes of an entity that it stores.</summary>
public interface IGameEntityDataProvider
{
    string Id { get; }

    void CommitEntityCreation();

    /// <param name="duplicateRemoval">The server has stored it twice, and keeps one.</param>
    void CommitEntityRemoval(bool duplicateRemoval);

    /// <summary>It has been moved or turned.</summary>
    void CommitUpdate();
}
