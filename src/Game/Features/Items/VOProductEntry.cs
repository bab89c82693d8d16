using Halvorn.Core.Service;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <summary>So many of a product, in a list of what is given or asked for.</summary>
public sealed class VOProductEntry
{
    public string ProductId { get; init; } = "";

    public int Amount { get; set; }

    [JsonIgnore]
    public IProductTemplate ProductTemplate => field ??= ServiceLocator.GetService<IProductManager>().GetTemplate(ProductId);
}
