using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <summary>What a thing in the warehouse remembers, so that it comes back as it was.</summary>
[JsonConverter(typeof(UserProductInfoConverter))]
public interface IUserProductInfo;
