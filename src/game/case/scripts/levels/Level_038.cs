using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The longest bill: two rolls of paper, each with two lines that can be tapped only when they were pulled near.</summary>
public sealed class Level_038 : CaseScript, IActionEvent<object[]>
{
    /// <summary>The bill's lines stand anywhere but at its end, the list's at the very top.</summary>
    private const float T5Near = 0.2f;
    private const float T7Near = 0.8f;

    private ScrollView? t5ScrollRect;
    private ScrollView? t7ScrollRect;
    private bool t5AddListener;
    private bool t7AddListener;
    private VoTrigger? t5shijuanP2;
    private VoTrigger? t5shijuanP5;
    private VoTrigger? t7shijuanP3;
    private VoTrigger? t7shijuanP5;

    [Call("t5Init")]
    private void TakeBill(ScrollView paper, VoTrigger upper, VoTrigger lower)
    {
        (t5ScrollRect, t5shijuanP2, t5shijuanP5) = (paper, upper, lower);
        if (!t5AddListener) paper.Scrolled += T5ValueChanged;
        t5AddListener = true;
    }

    [Call("t7Init")]
    private void TakeList(ScrollView paper, VoTrigger upper, VoTrigger lower)
    {
        (t7ScrollRect, t7shijuanP3, t7shijuanP5) = (paper, upper, lower);
        if (!t7AddListener) paper.Scrolled += T7ValueChanged;
        t7AddListener = true;
    }

    /// <summary>A paper's state is 1 once nothing more is looked for on it.</summary>
    private static bool IsRead(ScrollView paper) => paper.Object.Get<VoTrigger>() is { stateValue: 1 };

    private void T5ValueChanged(Vector2 place)
    {
        if (IsRead(t5ScrollRect!)) t5ScrollRect!.Scrolled -= T5ValueChanged;
        else LetTap(t5ScrollRect!.VerticalPosition >= T5Near, t5shijuanP2, t5shijuanP5);
    }

    private void T7ValueChanged(Vector2 place)
    {
        if (IsRead(t7ScrollRect!)) t7ScrollRect!.Scrolled -= T7ValueChanged;
        else LetTap(t7ScrollRect!.VerticalPosition >= T7Near, t7shijuanP3, t7shijuanP5);
    }

    private static void LetTap(bool isNear, params ReadOnlySpan<VoTrigger?> lines)
    {
        foreach (var line in lines) line?.ChangeRaycast(isNear);
    }
}
