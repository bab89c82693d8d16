/*
 * Describes one patient on offer as the server sends it, and finds what belongs to it by its
 * product id. The id leads to the product, the product to a construction plan and the plan to the
 * species; both results are kept after the first look. Check walks this path early, when the
 * service takes on an offer.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>A patient that can be bought.</summary>
public sealed class VORehabShopOfferItem
{
    [JsonProperty("product_template_id")]
    public MongoId Id { get; set; } = new();

    public int Level { get; set; }

    public bool IsBaby { get; set; }

    /// <summary>
    /// An amount below one is raised to one: 0 and -2 both become 1, while 3 stays 3.
    /// </summary>
    public int Amount { get; set => field = Math.Max(1, value); } = 1;

    /// <summary>
    /// It is set when a purchase hands the patient over, and again by the service once the request
    /// is accepted; setting it twice does no harm.
    /// </summary>
    public bool WasBought { get; set; }

    public IBasePrice? Price { get; set; }
    public RehabShopOfferCategory Category { get; set; }

    /// <summary>
    /// Looked up at the first use and then kept, so a later change of Id would not be noticed here.
    /// </summary>
    [JsonIgnore]
    public IProductTemplate ProductTemplate => field ??= ServiceLocator.GetService<IProductManager>().GetTemplate($"{Id}");

    /// <summary>
    /// It throws if the product has no construction plan, or if the plan leads to something other
    /// than an animal. A failure isn't kept, so the next read tries again.
    /// </summary>
    [JsonIgnore]
    public VOAnimalTemplate AnimalTemplate => field ??=
        ProductTemplate.GetExtensionData<IConstructionPlan>() is { } plan
        && ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) is VOAnimalTemplate species
            ? species : throw new MissingTemplateException($"Failed to find product template for id {Id}");

    /// <summary>What the player gets.</summary>
    [JsonIgnore]
    public IAction Purchase => new AddProductAction { ProductId = $"{Id}", Amount = Amount };

    /// <summary>Fails for a product that is no animal, so that no window meets one.</summary>
    public void Check() => _ = AnimalTemplate;
}
