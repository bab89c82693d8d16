using Halvorn.Fennic.Input.Placing;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Offers to move an animal that needs nothing.</summary>
public sealed class AnimalPlacementModule(AnimalDataProvider animal) : EntityPlacementModule(rotatable: false)
{
    public override bool MoveEnabled => !animal.HasOpenNeed;

    protected override string ToolTip => MoveEnabled ? base.ToolTip : AnimalDataProvider.NeedsCareFirst;
}
