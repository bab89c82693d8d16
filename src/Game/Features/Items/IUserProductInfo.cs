using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <summary>What a thing in the warehouse remembers, so that it comes back as it was.</summary>
[JsonConverter(typeof(UserProductInfoConverter))]
public interface IUserProductInfo
{
    /// <summary>The two can't be told apart, and share a stack.</summary>
    bool Matches(IUserProductInfo other);

    /// <summary>What it brings when it is sold, where a plain one brings this.</summary>
    long GetModifiedSellPrice(long price) => price;
}
