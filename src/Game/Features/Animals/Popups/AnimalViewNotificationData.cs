using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>The data of the popups that show the animals of an <see cref="AnimalQueue{TPopup}"/>. They want an answer.</summary>
public abstract class AnimalViewNotificationData : BaseNotificationData
{
    /// <summary>The one for which it opens.</summary>
    public AnimalDataProvider? Animal { get; set; }

    /// <summary>Nobody has asked for it, unless they say so.</summary>
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
    public override bool MayUseCloseButton => false;

    public override bool Equals(INotificationData other) => false;

    /// <summary>It shows all that wait, so there is nothing left for one that was to come later.</summary>
    public override bool TakesPlaceOf(INotificationData other) => other.GetType() == GetType();
}
