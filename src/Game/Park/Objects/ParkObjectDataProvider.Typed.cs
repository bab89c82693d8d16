using Halvorn.Core.Entities;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Objects;

/// <inheritdoc/>
public abstract class ParkObjectDataProvider<TTemplate, TData>(GameEntity owner, TTemplate template, TData data, GameEntityType type)
    : ParkObjectDataProvider(owner, template, data, type)
    where TTemplate : VOParkObjectTemplate
    where TData : VOParkObject
{
    public new TTemplate Template => template;
    public new TData Data => data;

    /// <summary>Which of its template's looks it has; none for the usual one.</summary>
    public virtual string? VariantId => data.VariantId;

    /// <summary>Has the materials of its variants.</summary>
    public virtual string ResourcePackName => "";

    /// <summary>Its look is chosen anew for this kind of park.</summary>
    public virtual bool IsDynamic(ParkType parkType) => false;
}
