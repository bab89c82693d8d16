using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Takes the patients that are well again out of the Animal Hospital.</summary>
public class AnimalHealedNotification : AbstractNotification<AnimalHealedNotificationData>
{
    public Image Icon = null!;

    private static AnimalQueue<AnimalHealedNotification> Queue => AnimalQueue<AnimalHealedNotification>.Current;

    [Operation]
    public void TakeAll()
    {
        foreach (var patient in Queue.QueuedAnimals.ToArray()) patient.CommitEntityRemoval(duplicateRemoval: false);
        Close();
    }

    protected override void ProcessData(AnimalHealedNotificationData data) =>
        Icon.ShowIcon((Queue.QueuedAnimals is [var first, ..] ? first : data.Animal)?.Product?.Skin);
}
