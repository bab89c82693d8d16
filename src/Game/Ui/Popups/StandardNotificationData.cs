using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>What the popup shows that most features use.</summary>
/// <param name="checkForSufficientBalance">Prices that the player can't pay are marked.</param>
public class StandardNotificationData(bool checkForSufficientBalance) : BaseNotificationData
{
    public bool CheckForSufficientBalance { get; set; } = checkForSufficientBalance;
    public string? SubTitle { get; set; }
    public string? Icon { get; set; }

    /// <summary>The figure of the player whom it is about.</summary>
    public VOAvatar? Avatar { get; set; }

    public IReadOnlyList<IBasePrice> Prices { get; set; } = [];

    /// <summary>Values that are listed below the text.</summary>
    public List<PopupDisplayData> AdditionalData { get; set; } = [];

    /// <summary>A second icon, which the popups of the server lay over the first.</summary>
    public string? IconOverlay { get; set; }

    /// <summary>What it is about, for popups that show a product.</summary>
    public IProductTemplate? Product { get; set; }

    /// <summary>For popups that give their picture a size: its height, and its width by that.</summary>
    public int FixedImageHeight { get; set; }
    public float FixedImageAspect { get; set; }

    /// <summary>The words beside a toggle; without them there is none.</summary>
    public string? ToggleTitle { get; set; }

    public bool ToggleValue { get; set; }
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
