/*
 * Calls the managers of the role scene directly, for models and effects that the panels do not
 * reach, and checks the objects that come of it. Steps logs in through Lua, waits for the role
 * scene and uses the row of characters and the showcase first; only then does it enter the
 * CreateRole state, whose page the last two stages need. WearAHeaddress has to be last, as it ends
 * by sending the client back to the login. Models load over several frames, so Settle stands
 * between making one and judging it.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Core;
using Client.UI;
using Engine;
using PBProto;

namespace Watched.Road;

/// <summary>What the role scene offers beyond the sample's panels: fades, models of one template, headdresses, wings and the showcase.</summary>
public sealed class RoleStageScene : ClientScene
{
    /// <summary>
    /// Several of these are 1 but are ids of different kinds, such as a calling, a pair of wings
    /// and a wreath, and cannot stand in for each other.
    /// </summary>
    private const int Calling = 1, Female = 2, Sword = 101, Stand = 1, Wreath = 1, Wings = 1, FoxTail = 2;

    private static CreateRoleManager Stage => CreateRoleManager.GetInstance();

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        // The form is passed over, and the callback given here does nothing, so the next line
        // watches the list of characters to learn that the login is done.
        Script("require('Logic/Account').Enter(require('Tables/Servers')[1], 'watched', function() end)");
        yield return Watch.Require(() => LoginManager.GetInstance().roleInfoList != null, "the account should be known");
        Script("CallHostFromLua.SetGameActiveState(4)");
        // The node alone is not enough, as the loading screen may still be up when it exists.
        yield return Watch.Require(() => Stage.GetCreateRoleNode() != null && !Client.Scene.UILoadingPanel.s_IsLoading, "the role scene should come");
        yield return Settle();
        Script($"CallMethodFromCS.OnClickObjectEvent('create_role', {Calling})"); // its stand can be pressed before its page opens
        yield return AdornTheRow();
        yield return Showcase();
        ClientStateMgr.GetInstance().EnterState(EGameStateType.CreateRole);
        yield return WaitFor("CreatePlayerPanel/Calling");
        yield return Settle();
        yield return FadeAndReplace();
        yield return WearAHeaddress();
    }

    private IEnumerator AdornTheRow()
    {
        var row = SelectRoleManager.GetInstance();
        // The record is made up on the spot, so a stand of the row can be filled without a
        // character on the server.
        row.CreateCharacterByLoginPB(1, new PBAccRole4Login { style = Calling, gender_id = Female, shenbing_id = Sword, wing_id = Wings, partdress_id = { FoxTail } });
        yield return Settle();
        Watch.Check(row.CheckInstanceIsComplete(1) && SceneObject.Find($"wing_{Wings}") != null, "a character of the row should wear its wings");
        // A stand with a model gives three numbers, the last of them 0. Stand 2 has been left
        // empty and gives null.
        Watch.Check(row.GetInstacePosition(1) is [_, _, 0] && row.GetInstacePosition(2) == null, "only a stand with a model should have a place on the canvas");
        yield return Watch.Picture("row");
    }

    private IEnumerator Showcase()
    {
        var model = Build();
        yield return Settle();
        // The second Build passes the same arguments and should get the same object, not a new
        // one. A null model fails the first half.
        Watch.Check(model?.IsLoadActorResComplete() == true && Build() == model, "the showcase's model should be handed out again");
        Stage.ClearOldInstance();
        // A model that is gone altogether passes as well, since what counts is that no ModelRotate
        // is left on it.
        Watch.Check(model.OrNull()?.GetComponent<ModelRotate>() == null, "a returned model should no longer be turned by a drag");

        static CharacterInstance? Build()
        {
            // The call needs a variable for its ref argument; each Build starts it at null and
            // does not look at what comes back.
            List<string>? missing = null;
            return Stage.CreateRoleInstance(Sword, Calling, Female, camp: 0, spec_id: 0, Wings, [FoxTail], pbRoleFashionShow: null,
                isRotate: true, auto_remove_old: true, ref missing);
        }
    }

    private IEnumerator FadeAndReplace()
    {
        var model = Build(keepPosition: false);
        yield return Settle();
        Stage.SetChuangjueInstanceAlpha(Calling, active: false);
        // Fading out takes time, so this waits, whereas the way back is checked in the very frame
        // of the call.
        yield return Watch.Until(() => !model.Owner.ActiveSelf, "a faded model should be hidden");
        Stage.SetChuangjueInstanceAlpha(Calling, active: true);
        Watch.Check(model.Owner.ActiveSelf && model.alpha_val == 1, "and come back in full");

        // The assignment moves the model and also yields the new position, so place is where the
        // model stands after the shift of 0.4.
        var place = model.trans.Position += new Vector3(0.4f, 0, 0);
        Stage.SetChuangjueInstanceAlpha(Calling, active: false);
        // The model is replaced while its fade is still under way, to see whether the rest of that
        // fade reaches the new one.
        yield return Watch.Seconds(0.3);
        var next = Build(keepPosition: true);
        yield return Settle();
        // Leaves time for a fade that was still running to do its harm before the check.
        yield return Watch.Seconds(0.5);
        Watch.Check(next.Owner.ActiveSelf && next.alpha_val == 1, "the fade of a replaced model should not reach the next");
        // The shift was 0.4 and the tolerance is 0.01, so a model put back at the usual place
        // would be noticed.
        Watch.Check(Vector3.Distance(next.trans.Position, place) < 0.01f, "the next model should keep the place");

        // This overload takes the name of one template in place of fashions and a weapon. It uses
        // the next calling's number, 2, so the model made before keeps its own.
        var single = Stage.CreateChuangjueInstance(Calling + 1, "deer", fsm_id: 0, "stand", afx_id: 0, keepPosition: false)!;
        yield return Settle();
        Watch.Check(single.IsLoadActorResComplete(), "a model of one template should load");
        yield return Watch.Picture("replaced");

        // Dresses the model in the default fashions. Only keepPosition differs between the two
        // calls, so that is what decides where the model stands.
        static CharacterInstance Build(bool keepPosition)
            => Stage.CreateChuangjueInstance(Calling, Female, [.. FashionShowExtend.GetDefaultFashions().Select(fashion => fashion.id)], Sword, Stand, "stand", afx_id: 0, keepPosition)!;
    }

    private IEnumerator WearAHeaddress()
    {
        // The next page brings the FaceInstance, and the wreath needs it as its wearer.
        yield return Press("CreatePlayerPanel/Calling/Next");
        yield return Settle();
        var wreath = Stage.CreateHeadDressInstace(Wreath, Stage.FaceInstance!)!;
        yield return Settle();
        // More than one unit above the wearer's own position means up at the head and not at the
        // feet.
        Watch.Check(wreath.Owner.IsActive && wreath.trans.Position.Y > Stage.FaceInstance!.trans.Position.Y + 1, "the wreath should sit on the head");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("wreath");
        Stage.ClearCreateFaceInstance();
        Watch.Check(SceneObject.Find($"headdress_{Wreath}") == null, "the wreath should go with its wearer");

        // Held in a variable so that the same node can be asked again after the state has changed.
        var closeUp = Stage.GetCreateRoleNode()!.m_CreateFaceNode!;
        Watch.Check(closeUp.IsActive, "the page should be seen close up");
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Login);
        Watch.Check(!closeUp.IsActive, "the close-up should end where the player is sent back to the login from it");
    }
}
