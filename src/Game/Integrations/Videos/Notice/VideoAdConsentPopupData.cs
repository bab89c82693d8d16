using Halvorn.Engine.Text;

namespace Halvorn.Fennic.Integrations.Videos.Notice;

/// <summary>What the notice before the first video says, and who hears the answer.</summary>
public sealed record VideoAdConsentPopupData(
    string Header, string Description, string ButtonText, TextStyle? Font, Action OnClickAccept, Action OnClickDecline);
