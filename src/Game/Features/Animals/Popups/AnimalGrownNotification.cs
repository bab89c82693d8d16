using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Lets the babies grow up that have come of age.</summary>
public class AnimalGrownNotification : AbstractNotification<AnimalGrownNotificationData>
{
    public Image Icon = null!;
    public Text Message = null!;

    private static AnimalQueue<AnimalGrownNotification> Queue => AnimalQueue<AnimalGrownNotification>.Current;

    [Operation]
    public void GrowAll()
    {
        if (!IsOpen) return;
        foreach (var baby in Queue.QueuedAnimals.ToArray()) baby.Owner.GetModule<AnimalGrowthModule>()!.GrowUp();
        Data.OnConfirm?.Invoke();
        Close();
    }

    protected override void ProcessData(AnimalGrownNotificationData data)
    {
        var product = data.Animal?.Product;
        Icon.ShowIcon(product?.Skin);
        Message.Content = Loca.Get("text_animal_grown_confirmation", "animalName", product?.Translation ?? "");
    }
}
