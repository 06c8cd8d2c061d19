/*
 * Hands its own index to the panel's callback when tapped; the panel, not the option, then decides
 * which marks are lit.
 */
namespace BrassKey.Game.Store.Social;

/// <summary>An answer of the questionnaire.</summary>
public sealed class QuestionnaireOption : MonoBase
{
    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public SceneObject mark { get; set; } = null!;

    public int ID { get; private set; }

    public void Init(int id, Action<int> choose)
    {
        ID = id;
        mark.Active = false;
        thisBtn.AddListener(() => choose(ID));
    }
}
