using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>The player has watched a daily video, and gets a point for it.</summary>
public sealed class ReceiveVideoAdRewardsCommand : AbstractCommand
{
    private readonly IAdsManager manager;

    public ReceiveVideoAdRewardsCommand(IAdsManager manager) => (this.manager, BatchCategory) = (manager, BatchType.Instant);

    public override string CommandName => "receiveVideoRewards";

    /// <summary>The server would refuse one too many.</summary>
    protected override void ValidateExecution()
    {
        if (manager.AdInfos.AdAvailable || manager.AdInfos.NextAdTime.isPast()) ExecutionValidated();
    }

    protected override void ExecuteCommand() => manager.AdInfos.VideoWatched();

    protected override void AddTransferData(Dictionary<string, object?> data) => VideoClaim.AddTo(data);
}
