namespace Halvorn.Fennic.Input.Interaction;

/// <summary>Takes what is dropped on its entity.</summary>
public interface IEntityDropHandler
{
    bool MayDrop(object dragged);

    /// <summary>Only called for what it may take.</summary>
    void HandleDrop(object dragged);
}
