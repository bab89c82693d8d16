using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>The player has taken something away; it is no longer in the park.</summary>
public sealed class GameEntityRemovedMessage(
    object sender, GameEntity gameEntity, VOParkObjectTemplate template, IUserProduct? userProduct, bool recalcPopularity)
    : GameEntityMessage(sender, gameEntity)
{
    public VOParkObjectTemplate Template => template;

    /// <summary>Where it lies now.</summary>
    public IUserProduct? UserProduct => userProduct;

    public bool RecalcPopularity => recalcPopularity;
}
