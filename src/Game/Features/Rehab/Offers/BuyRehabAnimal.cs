using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Marks the part of a layout with which a patient is bought.</summary>
public class BuyRehabAnimal : Component;
