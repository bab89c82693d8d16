using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts how many things of a kind the player has built since the condition began.</summary>
public abstract class BaseBuiltCondition : StatisticChangedCondition
{
    protected internal delegate bool CheckTemplate<in T>(T template);

    protected override string StatisticField => Counters.Built(GetFieldName());

    /// <summary>What is built, as the statistics call it.</summary>
    protected abstract string GetFieldName();

    /// <summary>Something in the warehouse that would count if it were placed. In the Ocean, what floats comes first.</summary>
    protected internal static IUserProduct? GetWarehouseProduct<T>(
        ConstructionCategory constructionCategory, CheckTemplate<T> templateCheck) where T : VOParkObjectTemplate
    {
        var factories = ServiceLocator.GetService<IFactoryManager>();
        var fitting = ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProducts()
            .Where(stack => stack is { Count: > 0, XpCount: > 0 } && PlanOf(stack) is { } plan && plan.Category == constructionCategory
                && factories.GetTemplateByPlan(plan) is T template && templateCheck(template))
            .ToList();
        return (BaseParkManager.CurrentParkType == ParkType.Ocean ? fitting.Find(Floats) : null) ?? fitting.FirstOrDefault();
    }

    /// <summary>Nobody is sent to buy what he owns.</summary>
    protected void OpenWarehouseOrShop<T>(
        ConstructionCategory category, CheckTemplate<T> counts, params ShopCategory?[] departments) where T : VOParkObjectTemplate
    {
        if (GetWarehouseProduct(category, counts) is not { } stored)
            OpenShop(thing => thing is T fitting && counts(fitting), departments);
        else if (!OfferJourneyFor(stored.ProductTemplate)) OpenWarehouse(stored.ProductId);
    }

    private static IConstructionPlan? PlanOf(IUserProduct stack) => stack.ProductTemplate?.GetExtensionData<IConstructionPlan>();

    private static bool Floats(IUserProduct stack) =>
        stack.ProductTemplate!.ParkTypes?.Contains(ParkType.Ocean) == true && PlanOf(stack)!.WaterPlaceableInCurrentPark;
}
