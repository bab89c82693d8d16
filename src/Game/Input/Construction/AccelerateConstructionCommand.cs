/*
 * Shortens the work on a site by what a watched video is worth, then reports the video to the ads
 * manager. The transfer data names the site by its id and lets VideoClaim add its part.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Rules.Construction;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>The player has watched a video, and something is built sooner for it.</summary>
public sealed class AccelerateConstructionCommand(EntityConstructionModule site) : AbstractCommand
{
    public override string CommandName => $"accelerate{site.CommandBaseName}ConstructionTime";

    protected override void ExecuteCommand()
    {
        // The constant is in minutes: 5 would become 300 seconds.
        site.Accelerate(Const.Get(BuildTimes.VideoMinutes) * 60);
        ServiceLocator.GetService<IAdsManager>().BonusAdInfos.VideoWatched();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("instance_id", site.Thing.Data.Id);
        VideoClaim.AddTo(data);
    }
}
