using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Crafting;

/// <summary>Makes a product a part: enough of them become something else.</summary>
public sealed class ConvertibleProductExtension : IProductTemplateExtension
{
    [JsonIgnore]
    public IProductTemplate ProductTemplate { get; set; } = null!;

    /// <summary>The product that they become.</summary>
    public string Result { get; set; } = "";

    public int RequiredAmount { get; set => field = Math.Max(1, value); } = 1;

    /// <summary>How many one set of parts becomes.</summary>
    public int ResultAmount { get; set; } = 1;

    [JsonIgnore]
    public IProductTemplate ResultTemplate => field ??= ServiceLocator.GetService<IProductManager>().GetTemplate(Result);
}
