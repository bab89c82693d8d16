/*
 * Decides which single reason the player is given for a product he lacks. ReasonFor tries the ways
 * in a fixed order and returns at the first that fits, so moving a check changes the answer for
 * products that fit several. IsOffered instead tests one way by itself. Both ask the registered
 * sources through Offers, and read packages from the payment configuration.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Features.Items.Locks;

/// <summary>Finds the nearest way to a product.</summary>
internal sealed class ProductLocks(IProductManager products, IReadOnlyDictionary<ProductLockReason, IProductSource> sources)
{
    /// <summary>
    /// Expects the player's warehouse and own park to be loaded, as it reads both without a
    /// fallback.
    /// </summary>
    public ProductLockReason ReasonFor(IProductTemplate? product)
    {
        if (product is null) return ProductLockReason.Unavailable;
        var (plan, shop) = (product.GetExtensionData<IConstructionPlan>(), product.GetExtensionData<ProductShopInfo>());
        // A prize isn't reported as NotBought although it has a shop category; it goes on to the
        // later checks and can end as Contest.
        var isPrize = shop?.Categories.Contains(ShopCategory.Statue) == true;

        // Comes before the warehouse, so an animal that is both kept and in stock gives
        // HigherAnimalLevel. In the own park the variant must match too, with null and empty taken
        // as equal.
        if (plan is not null && KeepsAnimal(plan)) return ProductLockReason.HigherAnimalLevel;
        if (products.GetWarehouse().CountForZoo(product.Id) > 0) return ProductLockReason.Warehouse;
        if (IsInPackage(product)) return ProductLockReason.VIP;
        if (shop is not null)
        {
            // Asked before the season, so a product on special offer is reported as such even when
            // its season is over.
            if (Offers(ProductLockReason.SpecialOffer, product)) return ProductLockReason.SpecialOffer;
            if (!shop.IsInSeason) return ProductLockReason.Event;
            if (shop.Categories.Count > 0 && !isPrize) return ProductLockReason.NotBought;
        }
        if (Offers(ProductLockReason.PremiumAccount, product)) return ProductLockReason.PremiumAccount;
        // IsOffered, unlike Offers, also finds a pack that holds just the part of the product.
        if (IsOffered(ProductLockReason.Booster, product)) return ProductLockReason.Booster;
        if (shop is { UnlockRequired: true }) return ProductLockReason.Quest;
        // Other products with shop categories have returned by now, so the shop half of this test
        // concerns prizes. At level 12, one with MinLevel 20 gives HigherLevel; at level 20 it
        // goes on.
        if ((shop is { Categories.Count: > 0 } || plan?.Category == ConstructionCategory.NPC) && ServiceLocator.GetService<IUserLevelProvider>().Level!.Level < product.MinLevel)
            return ProductLockReason.HigherLevel;

        var variant = VariantOf(plan);
        if (variant is { RandomChance: > 0 }) return ProductLockReason.RandomBreeding;
        if (Offers(ProductLockReason.ProductCollection, product)) return ProductLockReason.ProductCollection;
        if (isPrize) return ProductLockReason.Contest;
        // From here on there is an animal variant, so the Contest and EventBreeding sources aren't
        // asked about other products.
        if (variant is null) return ProductLockReason.Unavailable;
        if (Offers(ProductLockReason.Contest, product)) return ProductLockReason.Contest;
        return Offers(ProductLockReason.EventBreeding, product) ? ProductLockReason.EventBreeding : ProductLockReason.Unavailable;
    }

    public bool IsOffered(ProductLockReason source, IProductTemplate product) => source switch
    {
        ProductLockReason.VIP => IsInPackage(product),
        ProductLockReason.Booster => Offers(source, product) || Offers(source, PartOf(product)),
        _ => Offers(source, product),
    };

    /// <summary>
    /// Accepts null because PartOf may find no part. A reason without a registered source counts as
    /// not offering.
    /// </summary>
    private bool Offers(ProductLockReason source, IProductTemplate? product) =>
        product is not null && sources.GetValueOrDefault(source)?.Offers(product) == true;

    /// <summary>
    /// Searches backwards through the templates for the first that converts into this product, by
    /// its Result and not by its id.
    /// </summary>
    private IProductTemplate? PartOf(IProductTemplate product) =>
        products.GetTemplates().FirstOrDefault(part => product.Id.Equals(part.GetExtensionData<ConvertibleProductExtension>()?.Result));

    /// <summary>In the other parks, any colour of the species counts.</summary>
    private static bool KeepsAnimal(IConstructionPlan plan) =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities()
            .Select(static entity => entity.GetModule<AnimalDataProvider>()?.Data)
            .Any(animal => animal?.TemplateId == plan.ObjectId && (animal.VariantId ?? "") == (plan.VariantId ?? ""))
        || ServiceLocator.GetService<ParkService>().VoParkHolder.GetAllOtherObjectsOfType<VOAnimal>(BaseParkManager.CurrentParkType)
            .Any(animal => animal.TemplateId == plan.ObjectId);

    /// <summary>
    /// Flattens the groups of choices, so a product that is just one of several alternatives in a
    /// package counts as well.
    /// </summary>
    private static bool IsInPackage(IProductTemplate product) => ServiceLocator.GetService<IPaymentConfigService>().Packages
        .Where(static package => package.Category == PaymentItemCategory.common)
        .SelectMany(static package => package.PaymentItems?.Items ?? []).SelectMany(static choice => choice)
        .Any(item => item.PaymentItem?.Action is AddProductAction gift && product.Id.Equals(gift.ProductId));

    /// <summary>
    /// Null without a plan or a variant id, for an NPC, for a template that is no animal's, and for
    /// an id that the species doesn't list.
    /// </summary>
    private static VOAnimalVariant? VariantOf(IConstructionPlan? plan) =>
        plan is { VariantId.Length: > 0, Category: not ConstructionCategory.NPC }
        && ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) is VOAnimalTemplate species
            ? species.Variants.Find(variant => variant.VariantId == plan.VariantId) : null;
}
