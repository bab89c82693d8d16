namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>A part of a model that depends on what the entity is like.</summary>
public interface IVisualStateComponent
{
    void UpdateVisibility(IVisualGameEntityBinding binding);
}
