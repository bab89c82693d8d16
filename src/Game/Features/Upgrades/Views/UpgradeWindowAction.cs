using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>The window of upgrades has nothing to be told.</summary>
public sealed class UpgradeWindowAction : BaseWindowAction;
