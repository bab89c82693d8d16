using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>The bulldozer has come out, or is put away.</summary>
public sealed class ToggleRemoveMultipleUIMessage(object sender, bool show) : MessageBase(sender)
{
    public bool Show => show;
}
