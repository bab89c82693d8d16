using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Npcs.Views;

/// <summary>Says with which tab the window of guests opens.</summary>
public sealed class NPCWindowAction(UITab tab) : BaseWindowAction
{
    public UITab Tab => tab;
}
