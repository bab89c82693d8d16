using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Fennic.Progress.Conditions.General;

/// <summary>The loading screen has gone.</summary>
public class GameStartCompletedCondition : MessageCountCondition<LoadingScreenHiddenMessage>;
