using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Agents;

/// <summary>Lets somebody on the paths stop while his menu is open, and look at the player.</summary>
/// <param name="state">What he does meanwhile.</param>
public sealed class AttentionModule(string state) : IGameEntityModule, IContextMenuVisibilityHandler
{
    private WaitForSecondsJob? stay;

    public GameEntity Owner { get; set; } = null!;

    /// <summary>Where the player looks from; none before there is a camera.</summary>
    public static CameraView? Onlooker => World.Current.System<RenderStage>().MainCamera;

    private AgentModule? Agent => Owner?.GetModule<AgentModule>();

    public void OnContextMenuPreOpen()
    {
        Agent?.ClearJobs();
        Agent?.AddBehaviourJob(new ChangeVisualStateJob(state));
        Agent?.AddBehaviourJob(stay = new WaitForSecondsJob(float.MaxValue));
    }

    public void OnContextMenuOpened()
    {
        if (Agent?.Controller?.AAC.Transform is { } figure && Onlooker is { } camera)
            figure.LookAt(camera.Eye with { Y = figure.Position.Y });
    }

    /// <summary>What a button of the menu has made him do, he does first.</summary>
    public void OnContextMenuClosed()
    {
        stay?.DoneForced = true;
        Agent?.AddBehaviourJob(new ChangeVisualStateJob(AgentModule.STATE_DEFAULT));
    }
}
