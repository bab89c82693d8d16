/*
 * Subscribes to the entity's modules that provide visual states and, at binding and on each change
 * they raise, has the parts below its object ask for their flags again through HasStateFlag.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Ties a model to its entity: all parts that depend on what the entity is like are set anew when that changes.</summary>
public sealed class VisualGameEntityBinding : Component, IVisualGameEntityBinding
{
    private IVisualStateProvider[] visualStateModules = [];

    public GameEntity? Entity { get; private set; }

    public void Bind(GameEntity entity)
    {
        // A second binding would overwrite the module list with the old handlers still attached;
        // after ClearEntity another entity may be bound.
        if (Entity is not null) throw new InvalidOperationException("VisualGameEntityBinding is not reusable");
        Entity = entity;
        visualStateModules = [.. entity.GetModules<IVisualStateProvider>()];
        foreach (var module in visualStateModules) module.OnStateChanged += OnVisualStateChanged;
        OnVisualStateChanged();
    }

    public void ClearEntity()
    {
        foreach (var module in visualStateModules) module.OnStateChanged -= OnVisualStateChanged;
        (Entity, visualStateModules) = (null, []);
    }

    public bool HasStateFlag(string flag) => visualStateModules.Any(module => module.HasVisualState(flag));

    protected override void OnDestroy() => ClearEntity();

    private void OnVisualStateChanged()
    {
        // Includes hidden parts, since one below a switched-off object must still hear of the
        // change that shows it again.
        foreach (var part in Object.FindAllBelow<IVisualStateComponent>(hidden: true)) part.UpdateVisibility(this);
    }
}
