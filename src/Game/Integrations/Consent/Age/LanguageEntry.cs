using Halvorn.Engine.Text;

namespace Halvorn.Fennic.Integrations.Consent.Age;

/// <summary>What the player is asked and told about his age, in one language.</summary>
/// <param name="COPPAAgeLabel">The question.</param>
/// <param name="COPPAEnterAge">What to write into the field.</param>
/// <param name="COPPAResponse">For those who are too young.</param>
/// <param name="LabelInfo">What becomes of the answer.</param>
/// <param name="ButtonOk">What both buttons say.</param>
/// <param name="Font">For a script that needs other letters than the popup has.</param>
public sealed record LanguageEntry(
    string COPPAAgeLabel, string COPPAEnterAge, string COPPAResponse, string LabelInfo, string ButtonOk, TextStyle? Font = null);
