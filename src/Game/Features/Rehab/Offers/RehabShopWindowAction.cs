using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>The window is to show what is on offer now.</summary>
public class RehabShopWindowAction : BaseWindowAction;
