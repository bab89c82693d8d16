using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Holds an animal until its enclosure has a free place for it.</summary>
public class WaitOnPositionJob : BehaviourJob
{
    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        DoneForced || entity.GetModule<AnimalDataProvider>() is not { Data.IsCurrentPositionInvalid: true };

    public override string PrintDebugInfo() => "Waiting for valid Position...";
}
