using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>
/// Covers the park until it is there: with a picture, what is being done, tips and, for new players, a story. The first time the player
/// enters by a button, later at once.
/// </summary>
public sealed class LoadingScreen : Component
{
    /// <summary>Each step brings the bar so much nearer to its end. Nobody knows how many there will be.</summary>
    private const float StepShare = 0.05f, ParkShare = 0.5f;

    /// <summary>Where the driver is noted that has been through the rehearsal.</summary>
    private const string Rehearsed = "rehearsed_driver";

    private const int DotCount = 3;
    private const float DotDelay = 0.4f, Megabyte = 1024 * 1024;

    /// <summary>In these a new park does what it never has to do again.</summary>
    private const int FirstFrames = 3;

    /// <summary>Whoever enters at once on a new machine waits no more frames than these for the rehearsal: maybe nobody draws it.</summary>
    private const int LongestRehearsal = 60;

    private readonly List<string> loadingMessages = [];
    private IMessageBus bus = null!;
    private IInstanceManager instances = null!;
    private IMusicManager music = null!;
    private ILoginManager login = null!;
    private bool showingIntro, allInitialized, doHide, skipPlayButton, resetCamera = true;
    private Routine? hiding;
    private string label = "";
    private int dots;

    /// <summary>All that covers the park, where the picture stands in it, and what lies behind that.</summary>
    public SceneObject Screen = null!, BackgroundImage = null!, Rehearsal = null!;

    /// <summary>Where the story is told.</summary>
    public SceneObject IntroManager = null!;

    public ProgressBar LoadingBar = null!;
    public Text SupportIdText = null!, DownloadInfo = null!;
    public Button SkipButton = null!;
    public LoadingScreenTips LoadingScreenTips = null!;
    public Clouds CloudAnimator = null!;
    public ScreenFader ScreenFader = null!;
    public CameraApproach CameraAnimation = null!;

    private string Driver => $"{World.System<Display>().Driver}, {Bootstrap.GameVersion}";

    /// <summary>The player wants to enter the park.</summary>
    [Operation]
    public void StartGame()
    {
        skipPlayButton = true;
        Hide(null);
    }

    /// <summary>The player has seen the story.</summary>
    [Operation]
    public void OnIntroFinished()
    {
        showingIntro = false;
        Empty(IntroManager);
        if (doHide) Hide(null);
    }

    protected override void OnCreate()
    {
        bus = ServiceLocator.GetService<IMessageBus>();
        instances = ServiceLocator.GetService<IInstanceManager>();
        music = ServiceLocator.GetService<IMusicManager>();
        login = ServiceLocator.GetService<ILoginManager>();
        World.System<RenderStage>().Covered = true;
        StartRoutine(CountDots());
        bus.Subscribe<ShowLoadingScreenMessage>(Show);
        bus.Subscribe<HideLoadingScreenMessage>(Hide);
        bus.Subscribe<UpdateLoadingScreenMessage>(ShowStep);
        bus.Subscribe<UpdatingDownloadProgressMessage>(ShowDownload);
        bus.Subscribe<LocaLoadedMessage>(_ =>
        {
            Say("game_module_load_park");
            SkipButton.Label = Loca.Get("start_game");
            LoadingScreenTips.Fill();
        });
        // Before that, no music is known.
        bus.Subscribe<ManifestAllLoadedMessage>(_ => music.SetSoundLoop(SoundList.BG_LOADINGSCREEN));
        bus.Subscribe<UserDataReceivedMessage>(message => Welcome(message.UserData));
        bus.Subscribe<ParkReceivedMessage>(_ =>
        {
            allInitialized = true;
            // From here on the park is drawn behind the picture, so that it is ready when the clouds open.
            World.System<RenderStage>().Covered = false;
            Rehearse();
            Template.ReadAhead("windows", "popups", "menus");
            IconBook.ReadAhead();
            Advance(ParkShare);
            if (doHide) Hide(null);
        });
        bus.Subscribe<SwitchToOwnParkMessage>(message => resetCamera = message.ResetCamera);
        bus.Subscribe<DeInitializeApplicationMessage>(_ =>
        {
            // The run may end amid a journey that wanted the camera left alone.
            (allInitialized, resetCamera) = (false, true);
            // They may come back in another language.
            LoadingScreenTips.Object.ActiveSelf = false;
        });
    }

    private void Show(ShowLoadingScreenMessage message)
    {
        StopRoutine(hiding);
        (doHide, showingIntro, dots) = (false, false, 0);
        Empty(IntroManager);
        music.SetSoundLoop(SoundList.BG_LOADINGSCREEN);
        if (message.Background != LoadingBackground.Unchanged) ShowPicture(message.Background);
        CloudAnimator.Object.ActiveSelf = false;
        ShowButton(false);
        LoadingBar.UpdateCurrentAndMaxAmount(0, 1);
        // Whoever has sent the player on his way may have said already where he is going.
        if (!Screen.ActiveSelf || message.Message != "") Say("game_module_load_park", message.Message);
        Screen.ActiveSelf = true;
    }

    private void ShowPicture(LoadingBackground background)
    {
        Empty(BackgroundImage);
        Template.Load($"loading/{background}").Create(BackgroundImage);
    }

    private void ShowStep(UpdateLoadingScreenMessage step)
    {
        if (allInitialized) return;
        if (!step.Finished) loadingMessages.Add(step.Message);
        else
        {
            loadingMessages.Remove(step.Message);
            Advance(StepShare);
        }
        Say(loadingMessages.LastOrDefault("game_module_load_park"));
    }

    private void ShowDownload(UpdatingDownloadProgressMessage download)
    {
        if (!Screen.ActiveSelf) return;
        var name = download.TargetUrl.Split('/')[^1].Split('.')[0];
        var (done, all) = (download.DownloadedBytes / Megabyte, download.EstimatedBytes / Megabyte);
        var speed = download.BytesPerSecond / Megabyte;
        DownloadInfo.Content = $"Downloading Resource '{name}'\n"
            + (download.Finished ? $"FINISHED in {download.Duration:F1}s" : $"{done:F0}MB / {all:F0}MB ({speed:F1} MB/s)");
    }

    private void Welcome(IUser user)
    {
        SupportIdText.Content = $"Support ID: {user.SupportId}";
        // Who has heard the first words in his park has read the story, even if his first day is not over.
        if (user is not { TutorialFinished: false, FinishedDialogues: [] } || Bootstrap.PreventIntro) return;
        (showingIntro, skipPlayButton) = (true, true);
        music.SetSoundLoop(SoundList.BG_GRANDPAS_LETTER);
        Template.Load("loading/Intro").Create(IntroManager);
    }

    /// <summary>Lets the player in as soon as there is a park, and he is ready for it.</summary>
    private void Hide(HideLoadingScreenMessage? message)
    {
        doHide = true;
        if (!allInitialized || instances.Switching || showingIntro) return;
        Advance(1);
        if (skipPlayButton || message is { ForceSkipPlayButton: true })
        {
            if (!Screen.ActiveSelf || hiding is { Done: false }) return;
            hiding = StartRoutine(Open());
        }
        else if (!SkipButton.Object.ActiveSelf)
        {
            Sounds.PlaySound("losgehts_ready");
            ShowButton(true);
        }
    }

    /// <summary>Loading leaves behind as much as the park itself holds. The system gets that back while nobody waits for a frame.</summary>
    private static void ClearUp() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    /// <summary>A driver keeps what it has learned: once is enough, until it or the game changes.</summary>
    private void Rehearse()
    {
        if (World.System<Preferences>().Text(Rehearsed) != Driver) Template.Load("loading/Rehearsal").Create(Rehearsal);
    }

    private IEnumerator Open()
    {
        var rehearsal = Rehearsal.FindBelow<Rehearsal>();
        for (var i = 0; i < FirstFrames || (i < LongestRehearsal && rehearsal is { Done: false }); i++) yield return null;
        World.System<Preferences>().Set(Rehearsed, Driver);
        Empty(Rehearsal);
        yield return null;
        ClearUp();
        if (resetCamera) bus.Publish(new ResetCameraMessage(this, rotationOnly: false));
        CloudAnimator.Object.ActiveSelf = true;
        CameraAnimation.Play();
        ScreenFader.FadeToClear();
        Sounds.PlaySound("gate_open");
        music.SetSoundLoop(SoundList.MusicOf(instances.Current.ParkManager.ShownType));
        music.SetAtmoLoop(SoundList.ATMO_NO_VISITORS);
        yield return Wait.Seconds(Clouds.Gathering / 2);
        // By now the driver has compiled what the park is drawn with, which takes far more than it keeps. Nobody sees yet how long frames take.
        _ = Chores.Run(SpareMemory.Tidy);
        yield return Wait.Seconds(Clouds.Gathering / 2);
        (Screen.ActiveSelf, DownloadInfo.Content) = (false, "");
        yield return Wait.Seconds(MathF.Max(Clouds.Parting, CameraAnimation.Length - Clouds.Gathering));
        CloudAnimator.Object.ActiveSelf = false;
        resetCamera = true;
        bus.Publish(new LoadingScreenHiddenMessage(this));
    }

    private IEnumerator CountDots()
    {
        for (var pause = Wait.Seconds(DotDelay);;)
        {
            yield return pause;
            if (!Screen.ActiveSelf || doHide) continue;
            dots = (dots + 1) % (DotCount + 1);
            ShowLabel();
        }
    }

    private static void Empty(SceneObject place)
    {
        foreach (var thing in place.Children.ToArray()) thing.Destroy();
    }

    private void ShowButton(bool ready)
    {
        SkipButton.Object.ActiveSelf = ready;
        LoadingBar.Object.ActiveSelf = !ready;
    }

    private void Advance(float share) => LoadingBar.CurrentAmount += (1 - LoadingBar.CurrentAmount) * share;

    /// <summary>Says what is being done.</summary>
    private void Say(string key, string text = "")
    {
        label = text != "" ? text : login.GetPreloadedLoca(key) ?? "Loading..";
        ShowLabel();
    }

    /// <summary>Blanks hold the place of the dots that are still to come, so that the words stand still.</summary>
    private void ShowLabel() => LoadingBar.CustomText = label.TrimEnd(' ', '.', '…') + new string('.', dots).PadRight(DotCount, '\u00A0');
}
