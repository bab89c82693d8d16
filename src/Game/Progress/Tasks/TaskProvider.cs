namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Who gives a task. In lower case, the name is part of those of his portraits and of his statistic.</summary>
public enum TaskProvider
{
    Advisor, Mayor, Countess, Guide, Zookeeper, Visitor, VisitorOld, Gardener, Photographer, Veterinarian, Ranger, Garbageman,
    PolarExplorer, GuideSmile, PhotographerVip, Teacher, BoyCap, BoyGlasses, Girl, Student, Butler, Master, Daughter, DaughterHappy,
    Nephew, NephewCasual, ForestMayor, Reporter, Administrator, EventManager, Diver, DiverHappy, DiverWorried, MayorPenguin,
}
