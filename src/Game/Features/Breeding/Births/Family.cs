using System.Collections;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Petting;
using Halvorn.Fennic.Features.Animals.Placing;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>Brings newborns from the warehouse to their parents, if there is room for them.</summary>
/// <param name="parent">Beside whom they come.</param>
internal sealed class Family(AnimalDataProvider parent)
{
    private const float Near = 0.9f, NearSeconds = 4;

    private readonly List<AnimalDataProvider> newborns = [];

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>A baby that can't move in stays where it is, and the player is told why.</summary>
    /// <param name="baby">Its stack.</param>
    /// <param name="onRead">Called when he has read that.</param>
    public void TryPlaceBaby(IUserProduct baby, NotificationDelegate? onRead)
    {
        // He is elsewhere by now.
        if (!ServiceLocator.GetService<IInstanceManager>().IsOwn || parent is not { Owner: not null, Home: { } home }) return;

        var (rules, residents) = (parent.Owner.GetModule<AnimalPlacableModule>()!, home.GetContainedObjectsByModule<AnimalDataProvider>());
        var obstacle = rules.MaxRoomMatesReached(residents) ? "too_many_room_mates_for_baby"
            : !rules.HasActualSpaceFor(home.Owner, residents) ? "not_enough_space_for_baby"
            : home.Owner.GetModules<EnclosureNeedModule>().Any(static need => need.HasNeed) ? "active_needs_block_baby" : null;
        if (obstacle is null) newborns.Add(Place(baby, home));
        else
            Bus.Show(new ShowPopupMessage(
                this, typeof(StandardNotification), [new(Loca.Get("alert_button_ok"), onRead)],
                new MultiplePossibleNotificationData
                {
                    Title = Loca.Get($"{obstacle}_title"), Icon = baby.ProductTemplate.Skin,
                    Content = Loca.Get($"{obstacle}_text", "animal", baby.ProductTemplate.Translation),
                }));
    }

    /// <summary>The player sees them together. All of their kind are happy, and hearts rise from the newborns.</summary>
    public void ComeIntoView()
    {
        if (newborns.Find(static newborn => newborn.Owner is not null) is not { Home: { } home } first) return;
        Bus.Publish(new FocusMessage(first.Owner.Spatial.Cell, this));
        foreach (var member in home.GetContainedModules<AnimalDataProvider>().Where(member => member.Template == first.Template))
            member.PlayAnimation(AnimalDataProvider.HappyAnimation);
        foreach (var newborn in newborns) newborn.Owner?.GetModule<AnimalPetModule>()?.PlayEffect();
        if (ServiceLocator.GetService<ISettingsManager>().Settings.PlacementZoomStrength > 0)
            ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(LookFromNear());
    }

    /// <summary>The camera goes back after a while, unless somebody has moved it nearer or farther away.</summary>
    private IEnumerator LookFromNear()
    {
        // It is still with another family, and would find its way back no more.
        if (IsNear()) yield break;
        Bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, Near));
        yield return Wait.Seconds(NearSeconds);
        if (IsNear()) Bus.Publish(new ZoomCameraMessage(this, ZoomType.REVERT));

        static bool IsNear() => ParkInputComponent.Instance.CameraComponent.Zoom == Near;
    }

    private AnimalDataProvider Place(IUserProduct baby, EnclosureContainerModule home)
    {
        var product = baby.ProductTemplate;
        var entity = ServiceLocator.GetService<IFactoryManager>()
            .CreateNewEntityFromPlan(product.GetExtensionData<IConstructionPlan>()!)!;
        // What has been put somewhere stays there. All others look for a place of their own.
        entity.CurrentState = GameEntityState.Placing;
        entity.Spatial.MoveTo(home.FreeCellBeside(parent.Owner.Spatial.Cell));
        var newborn = entity.GetModule<AnimalDataProvider>()!;
        new CreateAnimalInEnclosureCommand(product, newborn, home.Owner, baby).Execute();
        return newborn;
    }
}
