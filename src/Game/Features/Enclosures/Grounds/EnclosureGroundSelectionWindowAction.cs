/*
 * Carries the enclosure that the window reads when it starts and whenever its action changes.
 */
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>Whose floor is chosen.</summary>
public sealed class EnclosureGroundSelectionWindowAction(EnclosureDataProvider enclosure) : BaseWindowAction
{
    public EnclosureDataProvider Enclosure => enclosure;
}
