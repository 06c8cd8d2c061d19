namespace BrassKey.Game.Frame.Bases;

/// <summary>A part that answers messages. Its owner decides when these operations run; the engine never calls them.</summary>
public interface ICtrlBase
{
    void Invoke(int id, params object?[] objs);

    void InitLayout();

    void OnAwake();

    void OnStart();

    void OnUpdate();

    void OnDestrory();
}
