using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Popularity;

/// <inheritdoc cref="IPopularityManager"/>
public sealed class PopularityManager(IMessageBus messageBus) : InitializableService(messageBus), IPopularityManager, ITemplateRequester
{
    private List<VOPopularityLevelTemplate> levels = [];

    public int CalcLevel(long popularity) =>
        levels.Where(level => level.NeededPopularity <= popularity).MaxBy(static level => level.NeededPopularity)?.Level ?? 0;

    public long GetPopularityForInstance(Instance instance) =>
        instance.EntityManager.GetEntities().Where(static entity => !IsGhost(entity))
            .Sum(static entity => (long?)entity.GetModule<IPopularityGranter>()?.Popularity ?? 0);

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<List<VOPopularityLevelTemplate>>((set, _) => levels = set, "park", "getPopularityTemplates");

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() { }

    /// <summary>It is new, and the player hasn't set it down yet.</summary>
    private static bool IsGhost(GameEntity entity) =>
        entity.CurrentState == GameEntityState.Placing && entity.GetModule<IPlacableModule>()?.Product is not null;
}
