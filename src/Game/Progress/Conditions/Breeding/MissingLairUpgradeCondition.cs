using Halvorn.Fennic.Features.Breeding;

namespace Halvorn.Fennic.Progress.Conditions.Breeding;

/// <summary>The player has been told that a pair needs a better shelter to breed.</summary>
public class MissingLairUpgradeCondition : MessageCountCondition<MissingLairUpgradeMessage>;
