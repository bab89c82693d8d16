using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.App.Errors;

/// <summary>What an error popup says. It comes before everything else, and only its buttons close it.</summary>
public class ErrorNotificationData : BaseNotificationData
{
    public string? Icon { get; set; }
    public int FixedImageHeight { get; set; }
    public float FixedImageAspect { get; set; }
    public override PopupPriority Priority => PopupPriority.PRIORITY_ERROR;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    public override PopupFlag DefaultPopupsFlags =>
        PopupFlag.AlwaysShow | PopupFlag.ForeignPark | PopupFlag.LoadingScreen | PopupFlag.NotDefaultInputMode;

    public override bool MayUseCloseButton
    {
        get => false;
        set { }
    }

    /// <summary>The player may try again, and the run goes on.</summary>
    public bool IsSurvivable { get; init; }

    /// <summary>One at a time is enough, whatever it says.</summary>
    public override bool Equals(INotificationData other) => other.GetType() == GetType();

    /// <summary>Once the run has ended, trying again leads nowhere.</summary>
    public override bool TakesPlaceOf(INotificationData other) => !IsSurvivable && other is ErrorNotificationData { IsSurvivable: true };
}
