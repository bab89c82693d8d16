using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Park.Objects;

/// <inheritdoc/>
public abstract class ParkObjectDataProvider<TTemplate, TData>(GameEntity owner, TTemplate template, TData data, GameEntityType type)
    : ParkObjectDataProvider(owner, template, data, type)
    where TTemplate : VOParkObjectTemplate
    where TData : VOParkObject
{
    public new TTemplate Template => template;
    public new TData Data => data;
}
