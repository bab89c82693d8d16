using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Parts have become so many wholes.</summary>
public sealed class ProductConvertedMessage(object sender, IUserProduct product, int amount) : MessageBase(sender)
{
    /// <summary>The stack of the parts.</summary>
    public IUserProduct Product => product;

    public int Amount => amount;
}
