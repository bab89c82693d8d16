namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Who speaks, and with which face. In lower case, each is the name of a figure in "models/people".</summary>
public enum SpeakerName
{
    Advisor, Mayor, Countess, Guide, Zookeeper, Owner, AdvisorHappy, AdvisorSurprised, AdvisorContemplative, Photographer, Veterinarian,
    Ranger, RangerBlush, RangerWorried, Visitor, VisitorOld, Garbageman, Gardener, PolarExplorer, GuideSmile, PhotographerVip, Teacher,
    BoyCap, BoyGlasses, Girl, Student, Butler, Master, DaughterHappy, Daughter, Nephew, NephewCasual, ForestMayor, Reporter, Administrator,
    AdministratorHappy, AdministratorWorried, Eventmanager, EventmanagerHappy, EventmanagerWorried, Diver, DiverHappy, DiverWorried,
    MayorPenguin,
}
