using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Rendering.Lighting;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>
/// Clears the screen for a photo of the park: nothing is left but a camera, and the light of the night house. However the player leaves,
/// everything comes back.
/// </summary>
public sealed class PhotoShareUi : ViewModelBehavior
{
    private const double FlashTime = 0.1;

    private IInputManager inputManager = null!;
    private PhotoShareInputMode? mode;

    /// <summary>The camera with all that belongs to it.</summary>
    public SceneObject PhotoUi = null!;

    public SceneObject CameraButton = null!, Flash = null!;

    /// <summary>There is one only in the night house.</summary>
    private DayNightCycleSettings? LightSlider => World.FindAll<DayNightCycleSettings>(hidden: true).FirstOrDefault();

    [Operation]
    public void OnPhotoButtonClicked() => StartRoutine(TakePhoto());

    [Operation]
    public void OnCancel() => Leave();

    protected override void registerServices()
    {
        base.registerServices();
        inputManager = Services.GetService<IInputManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<PhotoModeMessage>(_ => Enter());
        ListenTo<PhotoUiCloseMessage>(_ => Leave());
        ListenTo<DeInitializeApplicationMessage>(_ => Leave());
    }

    protected override void DeInit()
    {
        base.DeInit();
        Leave();
    }

    /// <summary>Late, so that nobody else takes the same key for his own once the mode is over.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (PhotoUi.ActiveSelf && World.System<InputState>().Pressed(Key.Escape) && World.System<CanvasStage>().Front is null) Leave();
    }

    /// <summary>Also for another photo, when the screen is clear already.</summary>
    private void Enter()
    {
        if (mode is null)
        {
            var next = new PhotoShareInputMode(BringBack);
            inputManager.StartInputMode(next);
            mode = next;
            // What is being placed has been put away, and may have brought back the window that it comes from.
            Bus.Publish(new HideAllWindowsMessage(this));
            Bus.Publish(new HideContextMenuMessage(this));
            ShowParkUi(false);
        }
        (PhotoUi.ActiveSelf, CameraButton.ActiveSelf) = (true, true);
        LightSlider?.Raised = true;
    }

    private void Leave()
    {
        if (mode is not null) inputManager.StopInputMode(InputModeStop.Commit);
    }

    private IEnumerator TakePhoto()
    {
        (Flash.ActiveSelf, CameraButton.ActiveSelf) = (true, false);
        yield return Wait.Seconds(FlashTime);
        (Flash.ActiveSelf, PhotoUi.ActiveSelf) = (false, false);
        LightSlider?.Object.ActiveSelf = false;
        PhotoShareUtil.ShareWithNotification(
            Loca.Get("photo_share_help_text"), showAdvisorSpeaker: false, Leave,
            new NotificationButton(Loca.Get("photo_button_new_text"), _ => Enter()));
        yield return Wait.Seconds(FlashTime);
        LightSlider?.Object.ActiveSelf = true;
    }

    private void BringBack()
    {
        mode = null;
        // Who leaves in the middle of the flash gets no photo.
        StopAllRoutines();
        (PhotoUi.ActiveSelf, Flash.ActiveSelf) = (false, false);
        if (LightSlider is { } slider) (slider.Object.ActiveSelf, slider.Raised) = (true, false);
        ShowParkUi(true);
    }

    private void ShowParkUi(bool shown)
    {
        Bus.Publish(new ChangeParkUiVisibilityMessage(this, shown));
        PinUIRenderManager.Instance?.SetHidden(this, !shown);
    }
}
