/*
 * Builds the fixed speakers once, when the class is first used, and offers them in two lists.
 * DialogueManager copies both into its own list, BaseSpeakers first, and looks speakers up there
 * by name. Each name stands only once in the two lists, and a second entry for it would not be
 * found.
 */
using SkiaSharp;
using static Halvorn.Fennic.Guidance.Dialogues.SpeakerName;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>The colours of all who speak.</summary>
public static class DialogueSpeakerConfig
{
    /// <summary>
    /// Static initializers run from top to bottom, so this colour and those of the diver must stay
    /// above the lists. Below them, the speakers would be built with an empty colour.
    /// DialogueBubble also uses this one when there is no speaker.
    /// </summary>
    public static readonly SKColor AdvisorColor = NormalizedColor(207, 220, 235);

    private static readonly SKColor DiverColor = NormalizedColor(193, 208, 255), Sea = NormalizedColor(0, 53, 225);

    /// <summary>The main characters, with their everyday faces.</summary>
    public static IReadOnlyList<IDialogueSpeaker> BaseSpeakers { get; } =
    [
        new DialogueSpeaker(Advisor, AdvisorColor),
        .. In(122, 200, 182, Countess),
        .. In(159, 146, 255, Mayor),
        .. In(221, 181, 93, Guide),
        .. In(100, 210, 152, Zookeeper),
        .. In(133, 229, 221, Photographer),
        .. In(150, 185, 255, Veterinarian),
        .. In(204, 229, 114, Ranger),
        .. In(220, 153, 200, Visitor, VisitorOld),
        .. In(255, 175, 74, Garbageman),
        .. In(150, 192, 61, Gardener),
        .. In(255, 224, 158, Teacher),
        .. In(230, 191, 184, Student),
        .. In(61, 170, 192, Butler),
        .. In(241, 207, 66, Master),
        .. In(38, 133, 38, Administrator),
        .. In(245, 166, 220, Eventmanager),
        new DialogueSpeaker(Diver, DiverColor, Sea),
    ];

    /// <summary>Their other faces, and those who appear now and then.</summary>
    public static IReadOnlyList<IDialogueSpeaker> SpeakerAlternatives { get; } =
    [
        new DialogueSpeaker(AdvisorContemplative, AdvisorColor),
        new DialogueSpeaker(AdvisorHappy, AdvisorColor),
        new DialogueSpeaker(AdvisorSurprised, AdvisorColor),
        .. In(159, 146, 255, PolarExplorer, MayorPenguin),
        .. In(221, 181, 93, GuideSmile),
        .. In(204, 229, 114, RangerBlush, RangerWorried),
        .. In(150, 192, 61, PhotographerVip),
        .. In(38, 133, 38, AdministratorHappy, AdministratorWorried),
        .. In(245, 166, 220, EventmanagerHappy, EventmanagerWorried, Girl),
        new DialogueSpeaker(DiverHappy, DiverColor, Sea),
        new DialogueSpeaker(DiverWorried, DiverColor, Sea),
        .. In(114, 161, 237, BoyCap),
        .. In(211, 255, 158, BoyGlasses),
        .. In(236, 173, 255, DaughterHappy, Daughter),
        .. In(221, 215, 93, Nephew, NephewCasual),
        .. In(28, 211, 99, ForestMayor),
        .. In(224, 188, 106, Reporter),
    ];

    /// <summary>
    /// Takes the channels from 0 to 255 as they are, and the colour is fully opaque.
    /// </summary>
    public static SKColor NormalizedColor(byte r, byte g, byte b) => new(r, g, b);

    /// <summary>
    /// Gives several faces one colour: two names make two speakers with equal colours. They have no
    /// overlay colour and so get white, which is why the diver is built directly.
    /// </summary>
    private static IEnumerable<IDialogueSpeaker> In(byte r, byte g, byte b, params SpeakerName[] names) =>
        names.Select(name => new DialogueSpeaker(name, NormalizedColor(r, g, b)));
}
