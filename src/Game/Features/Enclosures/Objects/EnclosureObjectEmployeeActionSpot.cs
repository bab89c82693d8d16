/*
 * Admits staff alone to a spot on an enclosure object, and puts their figure in position before
 * the inherited action runs.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Where somebody of the staff stands who works on an object in an enclosure.</summary>
public class EnclosureObjectEmployeeActionSpot(GameEntity thing, SpotDefinition definition) : WorldActionSpot(thing, definition)
{
    public override bool MayInteract(GameEntity entity) => Active && entity.HasModule<EmployeeDataProvider>();

    public override void ExecuteAction(GameEntity entity, Action? onDone)
    {
        if (entity.GetModule<AgentModule>()?.Controller?.AAC.Transform is { } figure)
        {
            // The figure keeps its own height. It then looks at a point ahead of itself, reckoned
            // from the new position, and so faces along Forward.
            figure.Position = WorldPos with { Y = figure.Position.Y };
            figure.LookAt(figure.Position + Forward);
        }
        base.ExecuteAction(entity, onDone);
    }
}
