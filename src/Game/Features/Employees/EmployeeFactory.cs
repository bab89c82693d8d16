using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Park.Factories;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Makes the people who work in the park.</summary>
public sealed class EmployeeFactory(IMessageBus messageBus) : DataEntityFactory<VOEmployee>(messageBus)
{
    public TemplateRepository<VOEmployeeTemplate> Templates { get; } = new();

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    public override void DeInitialize() => Templates.ClearTemplates();

    protected override void AddSpatial(GameEntity entity, string id) => entity.Spatial = new SimpleSpatialModule(entity);

    protected override void AddModules(GameEntity entity, VOEmployee data)
    {
        var template = Templates.GetTemplate(data.TemplateId)
            ?? throw new KeyNotFoundException($"There is no profession \"{data.TemplateId}\".");
        entity.AddModule(new EmployeeDataProvider(template, data));
    }
}
