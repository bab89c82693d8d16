namespace Halvorn.Fennic.Input.Interaction;

/// <summary>Answers to something that is dragged over its entity.</summary>
public interface IEntityDragOverHandler
{
    void HandleDragOver(object? dragged);
}
