/*
 * Shows its box if the video screen it is given is not destroyed, and can send the camera to that
 * screen.
 */
using Halvorn.Core.Cells;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows the screen on which the daily videos run.</summary>
public sealed class OverviewMapVideoAdInfoViewModel : ViewModelBehavior
{
    public VideoAdPinProvider? AdPinProvider
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is { Destroyed: false };
        }
    }

    [Operation]
    public void FocusCameraOnVideo()
    {
        var place = AdPinProvider!.GetPinPosition();
        // The casts cut off fractions: 12.7 becomes 12.
        Object.Call("JumpToCell", Cell.GetCell((int)place.X, (int)place.Z));
    }
}
