using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Breeding.Obstacles;

/// <summary>Lists what it takes to breed in an enclosure, and what of it is there.</summary>
public sealed class BreedingImpossibleReasonNotification : AbstractNotification<BreedingImpossibleReasonNotificationData>
{
    public Image Image = null!;
    public ListConfig Conditions = null!;

    protected override void ProcessData(BreedingImpossibleReasonNotificationData data)
    {
        Image.ShowIcon(data.Icon);
        Conditions.Show(data.Conditions, static (BreedingConditionView line, BreedingCondition condition) => line.Show(condition));
    }
}
