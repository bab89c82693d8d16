using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>The newborns of a pair. Each birth is a popup of its own, however alike they are.</summary>
public sealed class AnimalBornNotificationData(IReadOnlyList<AnimalBornData> babies) : BaseNotificationData
{
    public IReadOnlyList<AnimalBornData> Babies => babies;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    public override bool Equals(INotificationData other) => ReferenceEquals(other, this);
}
