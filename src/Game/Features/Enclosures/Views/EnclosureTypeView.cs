/*
 * Shows the icon of one enclosure type and names that type in its tooltip; a single assignment to
 * EnclosureType settles both.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>The sign of a type of enclosure, with its name as a tooltip.</summary>
public class EnclosureTypeView : ViewModelBehavior, ITextToolTipProvider
{
    public Image Icon = null!;

    public EnclosureType EnclosureType
    {
        get;
        set
        {
            // Icon must be bound before the first assignment, as the setter draws at once.
            field = value;
            Icon.ShowIcon(value.GetIcon());
        }
    }

    public virtual string ToolTipTitle => Loca.Get("tt_enclosure_type_title", "type", EnclosureType.GetTranslation());

    public virtual string ToolTipText => "";
}
