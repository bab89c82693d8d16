/*
 * Requests the invitation rewards as templates and finds them by id. Before they arrive, or for an
 * unknown id, the result is null.
 */
using Halvorn.Fennic.App.Templates;

namespace Halvorn.Fennic.Economy.Promos;

/// <inheritdoc cref="IPromoManager"/>
public sealed class PromoManager : IPromoManager, ITemplateRequester
{
    private List<VOPromoReward> rewards = [];

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<List<VOPromoReward>>((received, _) => rewards = received, "promo", "getPromoRewards");

    public IPromoReward? GetPromoReward(string id) => rewards.Find(reward => reward.Id == id);
}
