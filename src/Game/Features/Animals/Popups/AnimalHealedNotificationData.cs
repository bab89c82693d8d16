namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Patients are well again. Which they are, their queue says.</summary>
public class AnimalHealedNotificationData : AnimalViewNotificationData;
