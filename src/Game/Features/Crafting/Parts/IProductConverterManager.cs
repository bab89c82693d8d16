using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Puts parts together.</summary>
public interface IProductConverterManager
{
    /// <summary>Makes so many wholes, if the stack has the parts for them.</summary>
    void Convert(IUserProduct stack, int times);

    /// <summary>Pays dust for the parts that are missing, and makes the whole.</summary>
    void Complete(IUserProduct stack);

    /// <summary>None if it can't be completed.</summary>
    IBasePrice? GetCompletionPrice(IUserProduct stack);
}
