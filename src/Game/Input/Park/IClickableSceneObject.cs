namespace Halvorn.Fennic.Input.Park;

/// <summary>Something in the scene that can be clicked and is no entity, such as a sign on land for sale.</summary>
public interface IClickableSceneObject
{
    void OnClicked();
    void OnPointerEnter();
    void OnPointerExit();
}
