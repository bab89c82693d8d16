using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>The achievements are set up.</summary>
public sealed class AchievementsInitializedMessage(object sender) : MessageBase(sender);
