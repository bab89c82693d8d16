/*
 * Shows what the marked things would cost in fuel, priced by the same FuelFor as the request, and
 * starts again from 0 whenever the tool is toggled.
 */
using Halvorn.Fennic.Features.Fuel;
using Halvorn.Fennic.Rules.Bulldozer;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>The fuel gauge of the bulldozer.</summary>
public class RemoveMultipleWidget : FuelToolPanel
{
    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleRemoveMultipleUIMessage>(message =>
        {
            ToggleVisible(message.Show);
            ShowSpent(0);
        });
        ListenTo<UpdateRemoveMultipleUIMessage>(message => ShowSpent(Bulldozing.FuelFor(message.MarkedObjects)));
    }
}
