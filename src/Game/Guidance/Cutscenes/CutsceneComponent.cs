/*
 * Plays cutscenes over the park, one at a time. A request starts at once if the moment is free and
 * otherwise waits on a stack that is tried again in each late update and after each scene.
 * Starting a scene hides the interface, swaps the camera if needed and puts park actors in the
 * places of their roles; the field running remembers what ClearStage needs to undo this.
 * ClearStage serves both the normal end and the shutdown of the application.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timelines;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Guidance.Cutscenes.Items;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <inheritdoc cref="ICutsceneManager"/>
public class CutsceneComponent : ViewModelBehavior, ICutsceneManager
{
    /// <summary>
    /// The latest request comes first: if A and then B have to wait, B is played before A.
    /// </summary>
    private readonly Stack<StartCutsceneMessage> waiting = [];
    private HashSet<string> finished = [];
    private (StartCutsceneMessage Request, SceneObject Scene, Light Light)? running;
    private CameraView? parkCamera;

    /// <summary>Lies over the park meanwhile, so that only what belongs to the scene can be clicked.</summary>
    public SceneObject Shield = null!;

    /// <summary>Switched off meanwhile. What has to go on counting, as the HUD does, is hidden with the park's interface instead.</summary>
    public List<SceneObject> DeactivateComponents { get; set; } = [];

    public virtual bool IsCutscenePlaying => running is not null;

    public virtual bool IsCutsceneFinished(string name) => finished.Contains(name);

    public virtual void AddFinishedCutscene(string name) => finished.Add(name);

    [Operation]
    public void OnShieldClicked()
    {
        // The shield takes the click, so the main camera looks for what lies under the pointer.
        // The script is sought upwards because the object hit may be a part of the box.
        var hit = World.System<RenderStage>().MainCamera?.Look(World.System<InputState>().Position);
        hit?.Object.FindAbove<PandaBoxScript>()?.OnClicked();
    }

    protected override void registerServices()
    {
        base.registerServices();
        ServiceLocator.RegisterSingleton<ICutsceneManager, CutsceneComponent>(singleton: this);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<StartCutsceneMessage>(OnStartCutscene);
        ListenTo<UserDataReceivedMessage>(message => finished = [.. message.UserData.FinishedCutscenes]);
        ListenTo<DeInitializeApplicationMessage>(_ =>
        {
            // Emptied first, so that no waiting scene can start once the stage is clear.
            waiting.Clear();
            ClearStage();
        });
    }

    protected override void OnLateUpdate(float seconds) => StartNext();

    private void StartNext()
    {
        // If the moment is no longer free, OnStartCutscene puts the request back on the stack.
        if (waiting.Count > 0 && FreeMoment.IsFree) OnStartCutscene(waiting.Pop());
    }

    private void OnStartCutscene(StartCutsceneMessage request)
    {
        if (!FreeMoment.IsFree)
        {
            waiting.Push(request);
            return;
        }
        // Taken before the scene is created, which may bring a camera of its own.
        var camera = World.System<RenderStage>().MainCamera;
        if (LoadCutscene(request.CutsceneId, request.Position) is not { } timeline) return;
        running = (request, timeline.Object, World.System<RenderStage>().Light);
        // Without a camera in the scene, parkCamera stays null and the park's camera goes on
        // working.
        if (timeline.Object.FindBelow<CameraView>() is not null) (parkCamera = camera)?.Enabled = false;
        HideInterface(true);
        Cast(timeline.Object, request.Actors ?? []);
        Bus.Publish(new CutsceneStartedMessage(request.CutsceneId, request.Position, this, request.Actors));
        // Attached before Play, so that even a very short timeline reports its end.
        timeline.Finished += OnCutsceneFinished;
        timeline.Play();
        Bus.Publish(new HideContextMenuMessage(this));
        // Executed at the start, so a scene that is broken off has had its command too.
        new CutsceneFinishedCommand(request.CutsceneId).Execute();
    }

    /// <returns>None if there is nothing to play.</returns>
    private Timeline? LoadCutscene(string name, Vector3 position)
    {
        var file = $"cutscenes/{name}";
        var scene = Template.Exists(file) ? Template.Load(file).Create(Object) : null;
        if (scene?.Find<Timeline>() is not { } timeline)
        {
            Log.Missing($"There is no cutscene \"{name}\".");
            // A template without a timeline has already been created below this object and must be
            // removed again.
            scene?.Destroy();
            return null;
        }
        (scene.Name, scene.Transform.Position) = (name, position);
        return timeline;
    }

    private static void Cast(SceneObject scene, IReadOnlyList<CutsceneActorReference> actors)
    {
        // The list is complete before the loop begins to switch placeholders off.
        foreach (var place in scene.FindAllBelow<CutscenePlaceHolder>().ToList())
        {
            // A role for which nobody was sent keeps its placeholder.
            if (actors.FirstOrDefault(actor => actor.ActorType == place.ActorType) is not { Actor: var actor }) continue;
            place.Object.FindAbove<ActorGroup>()?.Actor = actor;
            (actor.Transform.Position, actor.Transform.Rotation) = (place.Transform.Position, place.Transform.Rotation);
            place.Object.ActiveSelf = false;
        }
    }

    private void OnCutsceneFinished()
    {
        // Request and position are read first, because ClearStage empties running and destroys the
        // scene.
        var (request, scene, _) = running!.Value;
        var position = scene.Transform.Position;
        ClearStage();
        // Sent after the clearing, so listeners find the actors back in place, FinalPosition
        // filled in and no cutscene playing.
        Bus.Publish(new CutsceneFinishedMessage(request.CutsceneId, position, this, request.Actors));
        StartNext();
    }

    /// <summary>Gives back all that a scene has taken, however it ends.</summary>
    private void ClearStage()
    {
        // Does nothing if no scene runs, so the shutdown can call it at any time.
        if (running is not var (request, scene, light)) return;
        (running, World.System<RenderStage>().Light) = (null, light);
        scene.ActiveSelf = false;
        scene.Destroy();
        // An actor may have been removed from the park during the scene; he is passed over.
        foreach (var role in (request.Actors ?? []).Where(static role => role.Actor.Exists()))
        {
            // Has to be read before the next step moves him back.
            role.FinalPosition = role.Actor.Transform.Position;
            (role.Actor.Transform.Position, role.Actor.Transform.Rotation) = (role.OriginalPosition, role.OriginalRotation);
        }
        parkCamera?.Enabled = true;
        // Forgotten again, so that a later scene without a camera does not switch on an old one.
        parkCamera = null;
        HideInterface(false);
    }

    private void HideInterface(bool hidden)
    {
        Shield.ActiveSelf = hidden;
        foreach (var thing in DeactivateComponents) thing.ActiveSelf = !hidden;
        Bus.Publish(new ChangeParkUiVisibilityMessage(this, !hidden));
        // Popups are held back for as long as the interface is hidden.
        PopupManager.Instance?.HoldsBack = hidden;
    }
}
