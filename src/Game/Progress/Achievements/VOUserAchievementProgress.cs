using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Achievements;

/// <inheritdoc cref="IUserAchievementProgress"/>
public sealed record VOUserAchievementProgress([JsonProperty("_id")] MongoId Id, int Level) : IUserAchievementProgress;
